/*
 * Builds the result of a league battle with the winner first and the loser second, each with the
 * points for his own outcome.
 */
#include "realm/fight/League.h"

#include "realm/fight/Fight.h"

namespace realm {

FightResult leagueResult(const BattleRecord& record, int pointsWon, int pointsLost) {
  const fightSide winner = record.winner();
  FightResult result;
  for (const fightSide side : {winner, otherSide(winner)}) {
    result.wudouList.push_back(playerOf(record.leader(side)));
    result.wudouList.back().points = side == winner ? pointsWon : pointsLost;
  }
  return result;
}

}  // namespace realm
