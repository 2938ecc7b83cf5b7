#pragma once

#include "game/net/BossEvents.h"
#include "realm/Realm.h"
#include "realm/people/People.h"
#include "rules/Calendar.h"

// How an event with a common enemy goes: strangers strike at their own pace, and the heroes with them.
namespace realm {

struct Striker {  // the hero of an account
  std::string account;
  BossRank rank;
  int32_t fights = 0, found = 0;  // found: the monsters that riddles meant
  int64_t waitUntil = 0;
  int32_t inspire = 0;
  int64_t inspireUntil = 0;
  int32_t rounds = 0;                // of the siege, as bits: those in which he has fought
  int32_t beaten = 0, beatenIn = 0;  // monsters of the secret land, as bits, and in which round
  int64_t struck = 0;                // what he has taken from the siege's monster
  int32_t struckIn = 0;              // in that round
  FIELDS(account, rank, fights, found, waitUntil, inspire, inspireUntil, rounds, beaten, beatenIn, struck, struckIn)

  bool hasBeaten(int64_t monster, int round) const { return round == beatenIn && (beaten >> monster & 1); }

  SiegeBuff buffIn(int round) const {
    if (round < 2 || !(rounds >> (round - 1) & 1)) return SIEGE_BUFF_NONE;
    return SiegeBuff(1 + (rank.id + round) % (SIEGE_BUFFS - 1));
  }
};
struct BossCourse {
  int64_t start = 0, day = 0;  // day: of its start; 0: not asked for yet
  std::vector<Striker> heroes;
  std::vector<int64_t> dealt = std::vector<int64_t>(ConfigMonsterSiege::rounds + 1);  // by heroes, in each round
  std::vector<int64_t> fell = std::vector<int64_t>(ConfigMonsterSiege::rounds + 1);   // when; 0: that monster stands
  std::vector<BossRank> best;                                                         // of the last event
  int64_t last = 0;                                                                   // when that began
  int64_t looked = 0;                                                                 // until when each fall is known
  FIELDS(start, day, heroes, dealt, fell, best, last, looked)
};

// A moment of the siege or of the secret land.
struct BossRound {
  int round = 0;      // from 1 on; 0: there are none
  int64_t since = 0;  // seconds of the round
  int64_t begins = 0, ends = 0;
  bool waits = false;  // for its monster
};

bool live(Realm& realm, BossEvent which);  // called first: the event goes on up to now; false: it is not held
BossCourse& eventOf(Realm& realm, BossEvent which);
BossRound momentOf(BossEvent event, int64_t start, int64_t now);
const CalendarRow& rowOf(BossEvent event);
const MonAggressBoss& siegeBoss(int round);
const std::vector<SecretLandRiddle>& riddles();

inline constexpr size_t RANKED = 50;
const std::vector<Person>& othersIn(BossEvent event, int64_t start);                // some fifty each time
int64_t healthLeft(const BossCourse& event, const BossRound& moment, int64_t now);  // of the siege's monster
void noteFalls(BossCourse& siege, int64_t now);  // before anybody is told of it: nobody may have looked for a while
std::vector<BossRank> ranksOf(const BossCourse& event, BossEvent which, int64_t now);
// The ranks of the last event that is over: those who live here have fought there, though no player did.
const std::vector<BossRank>& lastRanksOf(Realm& realm, BossEvent which);
// What each has taken from the siege's monster of that round.
std::vector<BossRank> strikesOn(const BossCourse& event, const BossRound& moment, int64_t now);
Striker* strikerOf(Session& session, BossEvent which);  // nothing: he has not been there
Striker& joined(Session& session, BossEvent which);

void sendState(Session& session, BossEvent which);

}  // namespace realm
