#include <gtest/gtest.h>

#include <ctime>

#include "game/logic/scene/Walls.h"

namespace {

using engine::Point;
using engine::Rect;

constexpr engine::Size MAP{1280, 1920};
constexpr Rect REACH{40, 140, 1200, 1760};
constexpr Rect HOUSE{400, 400, 200, 100};

TEST(Walls, TheShortestWayLeadsAroundThem) {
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
  EXPECT_EQ(walls.before({450, 410}, REACH), (Point{450, 500}));
  EXPECT_EQ(walls.before({450, 1850}, REACH), (Point{400, 1850}));  // the map ends before it
}

// A ground that is laid like tiles has them in each.
TEST(Walls, NobodyWalksThroughATentOrAHut) {
  constexpr int BATTLEFIELD = 50017, MARSH = 50016, DESERT = 50015, SNOW = 50018;
  constexpr float TILE = 960;
  const std::pair<int, Point> HOMES[] = {{BATTLEFIELD, {410, 440}},
                                         {BATTLEFIELD, {880, 840}},
                                         {MARSH, {876, 580}},
                                         {DESERT, {880, 850}},
                                         {SNOW, {880, 460}}};
  for (const auto& [map, home] : HOMES)
    for (const float below : {0.f, TILE}) {
      const Point middle{home.x, home.y + below}, west{home.x - 200, middle.y}, east{home.x + 200, middle.y};
      EXPECT_GT(Walls(map).way(west, east).size(), 1u) << map << " at " << middle.x << ' ' << middle.y;
    }
}

TEST(Walls, NobodyIsShutInAndManyTakeNoTime) {
  const Walls ring({{100, 100, 400, 50}, {100, 450, 400, 50}, {100, 100, 50, 400}, {450, 100, 50, 400}}, MAP);
  EXPECT_EQ(ring.way({300, 300}, {900, 900}), (std::vector<Point>{{900, 900}}));

  std::vector<Rect> many;
  for (int i = 0; i < 100'000; ++i) many.push_back({float(i % 8 * 150 + 60), float(i / 8 * 200 + 150), 100, 100});
  many[3] = {0, 0, -5, 2e9f};
  const std::clock_t begin = std::clock();
  const Walls walls(std::move(many), MAP);
  for (int i = 0; i < 1000; ++i) EXPECT_GT(walls.way({50, 160}, {1250, 1700}).size(), 1u);
  EXPECT_LT((std::clock() - begin) / CLOCKS_PER_SEC, 5);
}

}  // namespace
