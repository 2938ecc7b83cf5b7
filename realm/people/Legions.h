#pragma once

#include "realm/people/People.h"

namespace realm {

struct Legion {
  int32_t Id = 0, alliance = 0;  // 0: stands alone
  int32_t server = 0;            // 0: this one
  int32_t icon = 0, level = 0;   // its emblem, 1 to 8
  std::string name;
  std::vector<Bonus> effects;  // {attribute, percent} of each building
  FIELDS(Id, alliance, server, icon, level, name, effects)
};
const std::map<int, Legion>& legions();
// By their numbers. A legion that stands alone is an alliance of its own, with a number below 0.
const std::map<int, std::vector<const Legion*>>& alliances();
const std::string& serverName(int server);
Person strangerWithLegion(Realm& realm, int number);
std::vector<Person> residentsOf(Realm& realm, const Legion& legion);  // without heroes of accounts, the strongest first
std::vector<Person> residentsOnlineOf(Realm& realm, int legion);      // of them, who are there now; nobody for 0
std::vector<Person> residentsAtFirstOf(const Legion& legion);

}  // namespace realm
