#pragma once

#include "realm/Realm.h"

namespace realm {

// What players do and somebody counts. The answer in which a player does it calls `tell`; the tables name it as below.
enum class Deed {
  Battle,
  ArenaFight,
  Trial,
  Enhancement,
  Recruiting,
  Purchase,
  Gift,
  Talk,
  DayPrize,
  Forging,
  Floor,
  Feeding,
  ChaosVictory,
  TeamSkill,
  Barter,    // something bought for points
  Greeting,  // of a teacher or a pupil
};
inline constexpr const char* DEEDS[] = {"battle", "arena",     "trial",    "enhance", "recruit", "purchase",
                                        "gift",   "talk",      "dayPrize", "forge",   "floor",   "feed",
                                        "chaos",  "teamSkill", "barter",   "greet"};

void tell(Session& session, Deed deed, int times = 1);

// How often it was done, today or ever. The tables may also name what a hero has: "level", "stages", "pets", pets in
// the campaign's "lineup", its "reserves" and "combined" skills, "gear" that pets wear, their "stars", the level that
// three "orange" ones have reached, a "legion".
int amountOf(Session& session, const std::string& deed, bool today = false);
// The same for the last day on which he has played, or the one before that: a reward may be sent when it is over.
int amountOn(Session& session, const std::string& deed, int64_t day);

}  // namespace realm
