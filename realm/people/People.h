#pragma once

#include <map>

#include "game/net/People.h"
#include "realm/Realm.h"
#include "rules/Bonds.h"

namespace realm {

// One of the players that live here: friends, legions, teams, the map and rankings know the same ones.
struct Person : PersonRecord {
  int32_t faction = 0, combateForce = 0, honour = 0;
  std::vector<int32_t> lineup;                // pets by place
  int32_t formation = 0, formationLevel = 0;  // follow from his level
  std::string oldName;
  Sex sexId = SEX_NONE;
  int64_t mate = 0;  // whom he is married to
  FIELDS(roleId, roleName, body, level, VipLevel, faction, combateForce, isOnline, honour, lineup, oldName, sexId, mate)
};

// All who live here by their numbers, without heroes of accounts. They grow with the days of their realm, and each day
// others are away. Who they are does not change, and what has to stay as it was chosen goes by how they were at first.
const std::map<int64_t, Person>& residents(Realm& realm);
const std::map<int64_t, Person>& residentsAtFirst();
inline bool isResident(int64_t id) { return residentsAtFirst().contains(id); }
bool livesHere(int64_t id);  // a resident or a stranger: nobody plays him
const Person& anyResident(Realm& realm, size_t lot);
void liveOn(Realm& realm);                  // once a day
void growUp(Realm& realm, Person& person);  // makes somebody as he was at first what he is today

// While this is there, those who live here are as they were on the day of that time. Nobody may have looked at a
// contest until long after its end: it is still decided by the people of its own day.
class PeopleThen {
 public:
  PeopleThen(Realm& realm, int64_t time);
  PeopleThen(const PeopleThen&) = delete;
  ~PeopleThen();

 private:
  Realm& realm_;
  int64_t today_;
};

int32_t forceOfEach(const Person& person);                  // of his pets: all are equally strong
bool isLegionMate(Session& session, const Person& person);  // of the hero
bool areAllies(int legion, int other);
std::string legionName(int legion);
void sendLegion(Session& session);          // the hero's: its name, its allies and its members
int64_t heroId(const Session& session);     // what the hero is called among them
PersonRecord heroRecord(Session& session);  // and how they see him

}  // namespace realm
