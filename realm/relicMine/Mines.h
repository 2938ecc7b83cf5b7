#pragma once

#include "game/net/RelicMine.h"
#include "realm/people/People.h"

namespace realm {

struct Legion;

// Somebody in a mine. Number 0 stands for the monsters that are there when nobody is.
struct RelicHold {
  static constexpr int32_t UNKNOWN = -1;  // a legion that an earlier version has not noted
  RelicPlace place;
  int64_t who = 0;
  int32_t produceType = 1;
  int64_t since = 0, until = 0;
  std::string account;  // of a hero who is still to hear how it ended
  int64_t nextRaid = 0;
  int32_t legion = UNKNOWN;  // for which the hero has come
  bool isSought = false;     // by those who could rob him: he is no beginner in the mines any more
  FIELDS(place, who, produceType, since, until, account, nextRaid, legion, isSought)
};

// What heroes have changed. All other mines go from hand to hand by the clock.
struct RelicMines {
  static constexpr auto NAME = "relicMines";
  struct Served {  // how long a hero has held mines for a legion in a week
    int64_t who = 0;
    int64_t week = 0;  // when it began
    int64_t seconds = 0;
    bool rewarded = false;
    int32_t legion = RelicHold::UNKNOWN;
    FIELDS(who, week, seconds, rewarded, legion)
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
// The legion for which a hero holds or has held a mine; 0: none. Until he has one, his time counts for his first.
int servedBy(Realm& realm, const RelicHold& hold);
int servedBy(Realm& realm, const RelicMines::Served& served);
RelicMines::Served& servedIn(Realm& realm, int64_t week, int64_t who, int legion);
void serve(Realm& realm, const RelicHold& hold, int64_t until);  // the hero's time counts for that legion
// How long each has held mines for it, by his number. He may have left it since.
std::map<int64_t, int64_t> relicSeconds(Realm& realm, const Legion& legion, int64_t week);

}  // namespace realm
