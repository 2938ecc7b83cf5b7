#include <gtest/gtest.h>

#include <set>

#include "art/lands/Town.h"
#include "realm/Days.h"
#include "realm/map/Map.h"
#include "rules/Tables.h"
#include "rules/TaskConfig.h"
#include "tests/game/RealmPlayer.h"

namespace {

// All who can stand in the town within a day, together with as many players as have a place there.
std::vector<MapPerson> peopleOfTheTown() {
  constexpr int PLAYERS = 16;
  Player player;
  std::vector<std::unique_ptr<Visitor>> others;
  for (int i = 0; i < PLAYERS; ++i)
    others.emplace_back(std::make_unique<Visitor>(player.realm))->playSample("visitor " + std::to_string(i));
  std::vector<MapPerson> there;
  realm::Session* const eyes[] = {player.session.get(), others[0]->session.get()};  // nobody sees himself there
  const int64_t today = player.realm.today();
  for (int minute = 0; minute < 24 * 60; ++minute) {
    player.realm.now = [=] { return realm::timeOn(today, minute); };
    for (realm::Session* session : eyes)
      for (const realm::MapLife::Entry& life : realm::MapLife::all())
        if (life.isOn(MapConfig::TOWN)) life.people(*session, there);
  }
  for (const NpcConfig& npc : tableRows<NpcConfig>(NPCS)) there.push_back({.name = npc.name, .x = npc.x, .y = npc.y});
  return there;
}

// Whoever comes to talk stops beside and a little below.
void addGuests(std::vector<MapPerson>& there) {
  for (const NpcConfig& npc : tableRows<NpcConfig>(NPCS))
    for (const int beside : {-160, 160})
      there.push_back({.name = "Who talks to " + npc.name, .x = npc.x + beside, .y = npc.y + 90});
}

TEST(Town, NoTitleLiesOnTheNameOfSomebodyElse) {
  constexpr int WIDE = 160, HIGH = 20, ABOVE = 31;  // a long title, and how far it stands above its own name
  std::map<std::pair<int, int>, std::string> players;
  for (const MapPerson& person : peopleOfTheTown())
    if (person.level) players[{person.x, person.y}] = person.name;
  EXPECT_GT(players.size(), 20);
  for (const auto& [place, name] : players)
    for (const auto& [other, named] : players)
      EXPECT_FALSE(std::abs(place.first - other.first) < WIDE && std::abs(place.second - ABOVE - other.second) < HIGH)
          << "the title of " << name << " on " << named;
}

TEST(Town, NobodyStandsOnABuilding) {
  engine::Painter painter(mapConfig(MapConfig::TOWN).width, mapConfig(MapConfig::TOWN).height);
  for (const art::Thing& thing : art::townBuildings())
    thing.paint(art::Brush(painter, thing.feet, thing.unit), thing.first, thing.second);
  const engine::Bitmap buildings = painter.take();
  constexpr uint32_t SOLID = 250;  // smoke is not
  std::set<std::pair<int, int>> places;
  std::vector<MapPerson> people = peopleOfTheTown();
  addGuests(people);
  for (const MapPerson& person : people)
    if (places.insert({person.x, person.y}).second)
      EXPECT_LT(buildings.at(person.x, person.y) >> 24, SOLID) << person.name << " at " << person.x << ' ' << person.y;
  EXPECT_GT(places.size(), 40);
}

}  // namespace
