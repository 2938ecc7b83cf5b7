#include "realm/fight/League.h"

#include <algorithm>

namespace realm {

FightResult leagueResult(const BattleRecord& record, int pointsWon, int pointsLost) {
  const fightSide winner = record.winner();
  FightResult result;
  for (const fightSide side : {winner, otherSide(winner)}) {
    const BattleLeader& leader = record.leader(side);
    result.wudouList.push_back(
        {leader.roleId, leader.name, leader.body, leader.level, leader.power, side == winner ? pointsWon : pointsLost});
  }
  return result;
}

}  // namespace realm
