#pragma once

#include <map>

#include "game/net/People.h"
#include "realm/Realm.h"
#include "rules/Bonds.h"

namespace realm {

// One of the players that live here: friends, legions, teams, the map and rankings know the same ones.
struct Person : PersonRecord {
  int32_t faction = 0, combateForce = 0, honour = 0;
  bool leads = false;                         // a team
  std::vector<int32_t> lineup;                // pets by place
  int32_t formation = 0, formationLevel = 0;  // follow from his level
  std::string oldName;
  Sex sexId = SEX_NONE;
  int64_t mate = 0;  // whom he is married to
  FIELDS(roleId, roleName, body, level, VipLevel, faction, combateForce, isOnline, leads, honour, lineup, oldName,
         sexId, mate)
};
const std::map<int64_t, Person>& residents();  // all of them, and no hero of an account
inline const Person& anyResident(size_t lot) {
  return std::next(residents().begin(), long(lot % residents().size()))->second;
}

bool isLegionMate(Session& session, const Person& person);  // of the hero
bool areAllies(int legion, int other);
std::string legionName(int legion);
void sendLegion(Session& session);          // the hero's: its name, its allies and its members
int64_t heroId(const Session& session);     // what the hero is called among them
PersonRecord heroRecord(Session& session);  // and how they see him

}  // namespace realm
