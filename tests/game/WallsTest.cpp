/*
 * Tests how Walls leads people round rectangles and where it stops whoever wants to stand in one.
 * way() answers with the points to walk to, the goal last and the start left out, so more than one
 * point means a detour. before() gives back a point that is free and moves one that is not, so an
 * unchanged point serves as proof that no wall is there. The tests take rectangles made by hand or
 * the walls of the maps in the tables.
 */
#include <gtest/gtest.h>

#include <cmath>
#include <ctime>

#include "game/logic/scene/Walls.h"
#include "realm/chaosWorld/ChaosRooms.h"
#include "rules/ChaosWorld.h"
#include "rules/MapConfig.h"
#include "rules/Tables.h"

namespace {

using engine::Point;
using engine::Rect;

constexpr engine::Size MAP{1280, 1920};
constexpr Rect REACH{40, 140, 1200, 1760};
constexpr Rect HOUSE{400, 400, 200, 100};

TEST(Walls, TheShortestWayLeadsAroundThem) {
  // They touch at x = 600 from y = 450 to 500, so nobody slips between them: from (620, 300) to
  // (850, 600) the way goes round the far side at x = 900.
  const Walls walls({HOUSE, {600, 450, 300, 100}}, MAP);  // the second begins where the first ends
  const struct {
    Point from, to;
    std::vector<Point> way;
  } CASES[] = {
      {{100, 100}, {1000, 100}, {{1000, 100}}},
      {{450, 300}, {450, 600}, {{400, 400}, {400, 500}, {450, 600}}},
      {{620, 300}, {850, 600}, {{900, 450}, {900, 550}, {850, 600}}},
      {{450, 450}, {450, 300}, {{450, 300}}},  // who stands in it already gets out
      {{300, 400}, {700, 400}, {{700, 400}}},  // along it
  };
  for (const auto& [from, to, way] : CASES) EXPECT_EQ(walls.way(from, to), way) << to.x << ' ' << to.y;
}

TEST(Walls, WhoeverWantsIntoAHouseStopsBeforeIt) {
  const Walls walls({HOUSE, {400, 1800, 200, 200}}, MAP);
  EXPECT_EQ(walls.before({100, 200}, REACH), (Point{100, 200}));
  // Of the house from y = 400 to 500 the lower edge is taken, though the upper one is only 10 away
  // and the lower one 90.
  EXPECT_EQ(walls.before({450, 410}, REACH), (Point{450, 500}));
  // Reach ends at y = 140 + 1760 = 1900 but this house at 2000, so the nearer side, x = 400, is
  // taken instead.
  EXPECT_EQ(walls.before({450, 1850}, REACH), (Point{400, 1850}));  // the map ends before it
}

// Where the ground of a map is laid like tiles, each tile has these walls.
TEST(Walls, NobodyWalksThroughATentATreeOrACatapult) {
  constexpr int CAVE = 50014, DESERT = 50015, MARSH = 50016, BATTLEFIELD = 50017, SNOW = 50018, TEMPLE = 50019;
  constexpr float TILE = 960;
  const std::pair<int, Point> THINGS[] = {
      {BATTLEFIELD, {410, 440}}, {BATTLEFIELD, {880, 840}}, {BATTLEFIELD, {880, 450}}, {MARSH, {876, 580}},
      {MARSH, {420, 550}},       {DESERT, {880, 850}},      {DESERT, {800, 450}},      {SNOW, {880, 460}},
      {SNOW, {420, 460}},        {CAVE, {430, 440}},        {TEMPLE, {840, 460}}};
  for (const auto& [map, thing] : THINGS)
    for (const float below : {0.f, TILE}) {
      const Point middle{thing.x, thing.y + below}, west{thing.x - 200, middle.y}, east{thing.x + 200, middle.y};
      EXPECT_GT(Walls(map).way(west, east).size(), 1u) << map << " at " << middle.x << ' ' << middle.y;
    }
}

// Whom the realm has put into a hut stands before it, and must hide nobody there.
TEST(Walls, NobodyInTheWorldOfChaosStandsOnAnother) {
  constexpr float BESIDE = 100;
  for (const auto& [area, robbers] : robberAreas()) {
    const Walls walls(area);
    const MapConfig& map = mapConfig(area);
    std::vector<Point> taken;
    for (int spot = 0; spot < realm::CHAOS_SPOTS; ++spot) {
      const auto [x, y] = realm::chaosSpot(spot, false);
      // Two spots may be moved to the same edge, so distances are measured after the move, not
      // between the spots of the realm.
      const Point at = walls.before({float(x), float(y)}, {40, 140, float(map.width) - 80, float(map.height) - 160});
      for (const Point& other : taken)
        EXPECT_GT(std::hypot(at.x - other.x, at.y - other.y), BESIDE) << area << ", spot " << spot;
      taken.push_back(at);
    }
  }
}

// Wherever somebody stands, or a way out: from the entrance a way leads there, through no wall.
TEST(Walls, NoMapHasAPlaceThatTheyCutOff) {
  constexpr float STEP = 40;
  for (const MapConfig& map : tableRows<MapConfig>("Map/maps/")) {
    const Walls walls(map.Id);
    const Rect reach{40, 140, float(map.width) - 80, float(map.height) - 160};
    const Point entrance{float(map.x), float(map.y)};
    EXPECT_EQ(walls.before(entrance, reach), entrance) << map.Id;
    for (float y = reach.y; y <= reach.bottom(); y += STEP)
      for (float x = reach.x; x <= reach.right(); x += STEP) {
        Point from = entrance;
        for (const Point corner : walls.way(entrance, walls.before({x, y}, reach))) {
          // Each leg is looked at in fiftieths, every 10 units on one of 500, because free corners
          // tell nothing about the ground between them.
          for (float part = 0; part <= 1; part += 0.02f) {
            const Point at{std::lerp(from.x, corner.x, part), std::lerp(from.y, corner.y, part)};
            ASSERT_EQ(walls.before(at, reach), at) << map.Id << ", on the way to " << x << ' ' << y;
          }
          from = corner;
        }
      }
  }
}

TEST(Walls, NobodyIsShutInAndManyTakeNoTime) {
  const Walls ring({{100, 100, 400, 50}, {100, 450, 400, 50}, {100, 100, 50, 400}, {450, 100, 50, 400}}, MAP);
  // With no way out of the closed ring the answer is the straight one, the goal alone, rather than
  // an empty way.
  EXPECT_EQ(ring.way({300, 300}, {900, 900}), (std::vector<Point>{{900, 900}}));

  std::vector<Rect> many;
  // Rows are 200 apart from y = 150 on, so of 12,500 only the first nine begin on this map, which
  // is 1920 high.
  for (int i = 0; i < 100'000; ++i) many.push_back({float(i % 8 * 150 + 60), float(i / 8 * 200 + 150), 100, 100});
  many[3] = {0, 0, -5, 2e9f};
  const std::clock_t begin = std::clock();
  const Walls walls(std::move(many), MAP);
  for (int i = 0; i < 1000; ++i) EXPECT_GT(walls.way({50, 160}, {1250, 1700}).size(), 1u);
  EXPECT_LT((std::clock() - begin) / CLOCKS_PER_SEC, 5);
}

}  // namespace
