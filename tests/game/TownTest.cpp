/*
 * Collects everybody who can stand in the town during one day, and checks their places against
 * each other and against the painted houses. The people are gathered once and shared by the tests.
 * The houses are drawn into a picture as large as the map, where a pixel that is nearly opaque
 * counts as solid. The walls move a point to where one may stand and give the way between two
 * points, and that way is then sampled on the picture.
 */
#include <gtest/gtest.h>

#include <cmath>
#include <set>

#include "art/lands/Town.h"
#include "engine/draw/Motifs.h"
#include "game/logic/scene/Walls.h"
#include "realm/Days.h"
#include "realm/map/Map.h"
#include "rules/Tables.h"
#include "rules/TaskConfig.h"
#include "tests/game/RealmPlayer.h"

namespace {

// All who can stand in the town within a day, together with as many players as have a place there.
std::vector<MapPerson> allWhoComeToTown() {
  constexpr int PLAYERS = 16;
  Player player;
  std::vector<std::unique_ptr<Visitor>> others;
  for (int i = 0; i < PLAYERS; ++i)
    others.emplace_back(std::make_unique<Visitor>(player.realm))->playSample("visitor " + std::to_string(i));
  std::vector<MapPerson> there;
  // The first player is missing from his own view and the first visitor from the other, so the two
  // views together hold both.
  realm::Session* const eyes[] = {player.session.get(), others[0]->session.get()};  // nobody sees himself there
  const int64_t today = player.realm.today();
  // All 1440 minutes are asked, so somebody who comes only for a while is met too. The same person
  // is added again and again; the tests sort that out by place.
  for (int minute = 0; minute < 24 * 60; ++minute) {
    player.realm.now = [=] { return realm::timeOn(today, minute); };
    for (realm::Session* session : eyes)
      for (const realm::MapLife::Entry& life : realm::MapLife::all())
        if (life.isOn(MapConfig::TOWN)) life.people(*session, there);
  }
  for (const NpcConfig& npc : tableRows<NpcConfig>(NPCS)) there.push_back({.name = npc.name, .x = npc.x, .y = npc.y});
  return there;
}

const std::vector<MapPerson>& peopleOfTheTown() {
  static const std::vector<MapPerson> people = allWhoComeToTown();
  return people;
}

// Whoever comes to talk stops beside and a little below.
void addGuests(std::vector<engine::Point>& places) {
  for (const NpcConfig& npc : tableRows<NpcConfig>(NPCS))
    for (const int beside : {-160, 160}) places.push_back({float(npc.x + beside), float(npc.y + 60)});
}

// The picture has the size of the map, so a place on the map is the pixel of the same numbers. The
// top byte of a pixel must be at least 250 of 255 to be solid.
struct Buildings {
  engine::Bitmap picture;
  bool isAt(engine::Point p) const { return picture.at(int(p.x), int(p.y)) >> 24 >= 250; }  // smoke is not solid
};
Buildings buildingsOfTheTown() {
  engine::Painter painter(mapConfig(MapConfig::TOWN).width, mapConfig(MapConfig::TOWN).height);
  for (const art::Thing& thing : art::townBuildings())
    thing.paint(art::Brush(painter, thing.feet, thing.unit), thing.first, thing.second);
  return {painter.take()};
}

// A name without a picture shows a burst of light, again and again.
TEST(Town, WhatMovesThereByItselfHasAPictureOfItsOwn) {
  for (const MapEffect& row : tableRows<MapEffect>(MAP_EFFECTS))
    EXPECT_NE(engine::findMotif(row.effect, "effect")->word, "") << row.effect;
}

TEST(Town, NoTitleLiesOnTheNameOfSomebodyElse) {
  constexpr int WIDE = 160, HIGH = 20, ABOVE = 31;  // a long title, and how far it stands above its own name
  std::map<std::pair<int, int>, std::string> players;
  // The place is the key, so somebody seen there at many minutes is compared once.
  for (const MapPerson& person : peopleOfTheTown())
    if (person.level) players[{person.x, person.y}] = person.name;
  EXPECT_GT(players.size(), 20);
  // A player at (500, 300) has his title at height 269, so a name at (600, 280) is hit: 100 is
  // less than 160 and 11 less than 20. Compared with himself he is 31 away in height, which
  // passes.
  for (const auto& [place, name] : players)
    for (const auto& [other, named] : players)
      EXPECT_FALSE(std::abs(place.first - other.first) < WIDE && std::abs(place.second - ABOVE - other.second) < HIGH)
          << "the title of " << name << " on " << named;
}

// Neither those who stand there, nor whoever goes from one to the other or taps on a house.
TEST(Town, NobodyStandsOrWalksOnABuilding) {
  const Buildings buildings = buildingsOfTheTown();
  const Walls walls(MapConfig::TOWN);
  const engine::Rect town{0, 0, float(buildings.picture.w), float(buildings.picture.h)};
  std::set<std::pair<int, int>> known;
  std::vector<engine::Point> places;
  for (const MapPerson& person : peopleOfTheTown()) {
    if (!known.insert({person.x, person.y}).second) continue;
    // This is a copy, as the next emplace_back may move the vector's contents.
    const engine::Point place = places.emplace_back(float(person.x), float(person.y));
    EXPECT_EQ(walls.before(place, town), place) << person.name << " at " << person.x << ' ' << person.y;
  }
  EXPECT_GT(places.size(), 40);
  addGuests(places);
  // Guests' places are only reckoned from those of their hosts, so they may have to be moved
  // before a way starts or ends there.
  for (engine::Point& place : places) place = walls.before(place, town);
  // The start is taken by value because it moves on to the end of each leg. A failed ASSERT leaves
  // only this lambda, so a bad way is told once and the other ways are still looked at.
  const auto expectFree = [&](engine::Point from, const std::vector<engine::Point>& way) {
    for (const engine::Point to : way) {
      // About fifty points on each leg are looked at, so on a leg of 500 pixels they lie 10 apart.
      for (float part = 0; part <= 1; part += 0.02f) {
        const engine::Point at{std::lerp(from.x, to.x, part), std::lerp(from.y, to.y, part)};
        ASSERT_FALSE(buildings.isAt(at)) << "from " << from.x << ' ' << from.y << " to " << to.x << ' ' << to.y;
      }
      from = to;
    }
  };
  for (const engine::Point from : places)
    for (const engine::Point to : places) expectFree(from, walls.way(from, to));
  // Solid points on a grid of 12 pixels stand for taps on houses; each is first moved to where one
  // may stand.
  for (float y = 360; y < town.h - 180; y += 12)
    for (float x = 40; x < town.w - 40; x += 12)
      if (buildings.isAt({x, y})) expectFree(places[0], walls.way(places[0], walls.before({x, y}, town)));
}

}  // namespace
