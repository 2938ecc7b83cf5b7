/*
 * Works out from the time which rival holds a point. rivalsOf builds its lists of people once,
 * dice turns a point and its turn into a number, and rivalAt picks a holder with both. No result
 * is stored, so a change to dice or to the lists changes hands all over the map.
 */
#include "realm/nationMap/Rivals.h"

#include <algorithm>

#include "realm/people/Legions.h"

namespace realm {

uint32_t dice(int64_t a, int64_t b, int64_t c, int64_t d) {
  uint64_t mixed = 0x9E3779B97F4A7C15;
  for (const int64_t each : {a, b, c, d}) {
    mixed = (mixed ^ uint64_t(each)) * 0xBF58476D1CE4E5B9;
    mixed ^= mixed >> 29;
  }
  return uint32_t(mixed >> 16);
}

const std::vector<Person>& rivalsOf(int server) {
  constexpr size_t OF_A_LEGION = 4;
  static const auto all = [] {
    std::vector<std::vector<Person>> servers(nationCities().size());
    for (const auto& [id, legion] : legions()) {
      std::vector<Person>& best = servers.at(size_t(legion.server));
      // Counted from the present size, so that each legion of a server can add up to four of its
      // own.
      const size_t most = best.size() + OF_A_LEGION;
      for (Person& member : residentsAtFirstOf(legion))
        if (member.level >= NationMapRules::level && best.size() < most) best.push_back(std::move(member));
    }
    return servers;
  }();
  return all.at(size_t(server));
}

const Person* rival(int64_t id) {
  // The pointers lead into the static lists of rivalsOf, which do not change once built.
  static const auto all = [] {
    std::map<int64_t, const Person*> known;
    for (int server = 0; server < int(nationCities().size()); ++server)
      for (const Person& person : rivalsOf(server)) known[person.roleId] = &person;
    return known;
  }();
  const auto found = all.find(id);
  return found == all.end() ? nullptr : found->second;
}

// A point changes hands every few hours, each in a rhythm of its own. The poor ones often belong to nobody.
NationHolder rivalAt(const WarPoint& point, int64_t time) {
  // A turn lasts from two to just under six hours. With lasts 10000 and shift 3000, time 25000
  // falls in turn 2, which began at 17000 and ends at 27000.
  const int64_t lasts = 2 * 3600 + dice(point, -1) % (4 * 3600), shift = dice(point, -2) % lasts;
  const int64_t turn = (time + shift) / lasts;
  const uint32_t chance = dice(point, turn);
  const int level = gridAt(point)->level, free = level <= 2 ? 70 : level <= 4 ? 35 : 10;  // percent
  NationHolder holder{.since = turn * lasts - shift};
  if (int(chance % 100) < free) return holder;
  const int home = point.kind == CITY_POINT ? 0 : nearestServer(point);
  // The same chance is divided by different numbers, so that one draw serves several choices.
  const bool foreign = point.kind == WORLD_POINT && chance / 100 % 4 == 0;
  const int server = foreign ? int(chance / 400 % nationCities().size()) : home;
  const std::vector<Person>& people = rivalsOf(server);
  const Person& person = people[chance / 7 % people.size()];
  return {person.roleId, holder.since, person.faction, server};
}

// Good land wants soldiers and weapons, however strong the hero is. What he has taken is his without them.
int guardLevel(const WarPoint& point) { return 16 + 12 * gridAt(point)->level; }
int visitorLevel(const WarPoint& point) { return 24 + 4 * gridAt(point)->level; }

}  // namespace realm
