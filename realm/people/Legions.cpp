/*
 * Reads the legions and servers from their tables and works out who belongs to which legion. A
 * member list takes the residents of that faction and is filled up with strangers, whose legion
 * follows from their number alone, so nobody has to store it. The lists of today let these
 * strangers grow first, while the list of the beginning takes them as they were.
 */
#include "realm/people/Legions.h"

#include <algorithm>

#include "realm/people/Strangers.h"
#include "rules/Tables.h"

namespace realm {
namespace {

struct Server {
  int32_t Id = 0;
  std::string name;
  FIELDS(Id, name)
};

}  // namespace

const std::map<int, Legion>& legions() {
  static const auto rows = rowsBy(&Legion::Id, tableRows<Legion>("People/legions.csv"));
  return rows;
}

const std::map<int, std::vector<const Legion*>>& alliances() {
  static const auto all = [] {
    std::map<int, std::vector<const Legion*>> alliances;
    // Alliance 0 becomes the key -id: legions 7 and 8 that stand alone are found under -7 and -8,
    // instead of sharing the key 0 as if they were allies.
    for (const auto& [id, legion] : legions()) alliances[legion.alliance ? legion.alliance : -id].push_back(&legion);
    return alliances;
  }();
  return all;
}

const std::string& serverName(int server) {
  static const auto servers = rowsBy(&Server::Id, tableRows<Server>("People/servers.csv"));
  // Static, because an unknown number gives the caller a reference to this one's empty name.
  static const Server NOWHERE;
  const Server* known = valueAt(servers, server);
  return (known ? *known : NOWHERE).name;
}

// So many numbers of strangers are kept for each legion, and the first of them are in it.
constexpr int MEMBERS = 24, NUMBERS = 100;

static Person memberAtFirst(int number) {
  Person person = stranger(number);
  // Number 305 is place 5 of legion 3, while 330 is beyond the first 24 and stays without a
  // legion.
  const Legion* legion = number % NUMBERS < MEMBERS ? valueAt(legions(), number / NUMBERS) : nullptr;
  if (!legion) return person;
  person.faction = legion->Id;
  person.factionName = legion->name;
  return person;
}

Person strangerWithLegion(Realm& realm, int number) {
  Person person = memberAtFirst(number);
  if (person.faction) growUp(realm, person);
  return person;
}

static std::vector<Person> membersAmong(const std::map<int64_t, Person>& people, const Legion& legion, auto memberOf) {
  std::vector<Person> members;
  for (const auto& [id, person] : people)
    if (person.faction == legion.Id) members.push_back(person);
  // With 20 residents, the numbers Id * 100 to Id * 100 + 3 fill the gap. With 24 or more no
  // stranger is added, and nobody is cut.
  for (int i = 0; int(members.size()) < MEMBERS; ++i) members.push_back(memberOf(legion.Id * NUMBERS + i));
  std::ranges::sort(members, std::greater(), &Person::combateForce);
  return members;
}
std::vector<Person> residentsOf(Realm& realm, const Legion& legion) {
  return membersAmong(residents(realm), legion, [&](int number) { return strangerWithLegion(realm, number); });
}
std::vector<Person> residentsOnlineOf(Realm& realm, int legion) {
  const Legion* known = valueAt(legions(), legion);
  std::vector<Person> there = known ? residentsOf(realm, *known) : std::vector<Person>();
  std::erase_if(there, std::not_fn(&Person::isOnline));
  return there;
}
std::vector<Person> residentsAtFirstOf(const Legion& legion) {
  return membersAmong(residentsAtFirst(), legion, &memberAtFirst);
}

}  // namespace realm
