#pragma once

#include <algorithm>
#include <vector>

#include "launch/framework/Fields.h"
#include "launch/framework/csv.h"
#include "rules/Milestone.h"
#include "rules/Tables.h"

// What the client and the realm agree on about the arena. Rank 1 is the best.
inline constexpr int ARENA_SHOP = 9999, ARENA_FIGHTS = 10, ARENA_TICKET = 40023, ARENA_CLEAR_COST = 10,
                     ARENA_NO_POINTS = 3000;                // from that rank on
inline constexpr int ARENA_VICTORY = 20, ARENA_DEFEAT = 8;  // points

// The points that each of these ranks yields a day.
struct ChampionRankPrize {
  int rankUp = 0, rankDown = 0;
  std::string point;  // worked out from the rank
  FIELDS(rankUp, rankDown, point)
};
inline int arenaPointsOf(const std::vector<ChampionRankPrize>& rows, int rank) {
  int points = 0;
  for (const ChampionRankPrize& row : rows)
    if (row.rankUp <= rank && rank <= row.rankDown) points = int(evaluateFormula(row.point, rank, 0, 0));
  return rank < ARENA_NO_POINTS ? points : 0;
}

// A fight more than the day has, for diamonds. Each costs more than the one before.
struct ArenaMoreFights {
  int vip = 0, price = 0;
  FIELDS(vip, price)
};
inline int arenaFightsForSale(int vip) {  // in a day
  return int(std::ranges::count_if(tableRows<ArenaMoreFights>("Arena/moreFights.csv"),
                                   [vip](const ArenaMoreFights& fight) { return fight.vip <= vip; }));
}
inline int arenaFightPrice(int bought) {  // of the next one
  const auto& rows = tableRows<ArenaMoreFights>("Arena/moreFights.csv");
  return rows.at(size_t(std::clamp(bought, 0, int(rows.size()) - 1))).price;
}
