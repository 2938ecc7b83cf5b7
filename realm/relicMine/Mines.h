#pragma once

#include "game/net/RelicMine.h"
#include "realm/people/People.h"

namespace realm {

// Somebody in a mine. Number 0 stands for the monsters that are there when nobody is.
struct RelicHold {
  RelicPlace place;
  int64_t who = 0;
  int32_t produceType = 1;
  int64_t since = 0, until = 0;
  std::string account;  // of a hero who is still to hear how it ended
  int64_t nextRaid = 0;
  static constexpr int32_t UNKNOWN = -1;
  int32_t legion = UNKNOWN;  // the hero's when he came; it was not always noted
  FIELDS(place, who, produceType, since, until, account, nextRaid, legion)
};

// What heroes have changed. All other mines go from hand to hand by the clock.
struct RelicMines {
  static constexpr auto NAME = "relicMines";
  struct Served {  // how long a hero has held mines in a week
    int64_t who = 0;
    int64_t week = 0;  // when it began
    int64_t seconds = 0;
    bool rewarded = false;
    FIELDS(who, week, seconds, rewarded)
  };
  struct Lock {
    RelicPlace place;
    int64_t until = 0, who = 0;
    FIELDS(place, until, who)
  };
  struct Call {  // of a hero who would like a friend to chase the thief from his mine
    RelicPlace place;
    int64_t who = 0, helper = 0, thief = 0;
    FIELDS(place, who, helper, thief)
  };
  std::vector<RelicHold> holds;  // the latest of each mine that heroes were in
  std::vector<Served> served;
  std::vector<Lock> locks;  // while heroes fight
  int64_t settled = 0;      // the legions have their rewards for all weeks that began before
  std::vector<Call> calls;  // that nobody has answered yet
  FIELDS(holds, served, locks, settled, calls)

  bool isLocked(const RelicPlace& place, int64_t now) const;
};

bool mayMine(const Person& person);  // he is old enough

RelicHold relicHoldAt(Realm& realm, const RelicPlace& place, int64_t time);
RelicHold relicHoldOf(Realm& realm, int64_t player);  // now; of area 0: he is in none
const std::vector<RelicPlace>& relicPlaces();
int64_t lastsIn(const RelicPlace& place);  // seconds

RelicFeast relicFeast(Session& session, const RelicHold& hold, int64_t until);  // in that time, as this hero has it
RelicMineRecord relicRecord(Session& session, const RelicPlace& place);
std::vector<Prize> relicBoxes(const RelicHold& hold, int level, int64_t until);  // that have turned up for him
int legionBuff(Realm& realm, const RelicHold& hold);

int64_t weekBegins(int64_t time);  // on the Monday before
// Whether its time counts for the legion of the hero who holds it: not when he has taken it for another legion.
bool servesLegion(Realm& realm, const RelicHold& hold);
RelicMines::Served& servedIn(Realm& realm, int64_t week, int64_t who);
void serve(Realm& realm, const RelicHold& hold, int64_t until);          // a hero's time counts for his legion
std::vector<RelicHolder> legionHolders(Session& session, int64_t week);  // of the hero's legion

}  // namespace realm
