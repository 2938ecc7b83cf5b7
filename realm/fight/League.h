#pragma once

#include "game/net/Fight.h"

namespace realm {

// What the screen after a league battle shows of both players.
FightResult leagueResult(const BattleRecord& record, int pointsWon, int pointsLost);

}  // namespace realm
