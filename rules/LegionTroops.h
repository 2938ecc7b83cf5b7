#pragma once

// The troops defence: for half an hour a legion holds six routes, and then their lord.

#include <string>

#include "launch/framework/Fields.h"
#include "rules/Tables.h"

struct FactionUnionPVEConfig {
  int Id = 0;
  std::string name, text, content;
  int icon = 0, monster = 0;
  FIELDS(Id, name, text, content, icon, monster)
};
inline const std::vector<FactionUnionPVEConfig>& troopRoutes() {
  return tableRows<FactionUnionPVEConfig>("LegionTroops/FactionUnionPVEConfig.csv");
}

struct FactionMachineConfig {
  int level = 0, gold = 0, percent = 0, promote = 0, point = 0;  // promote: diamonds for one step, which is worth point
  FIELDS(level, gold, percent, promote, point)
};
inline const FactionMachineConfig* machineAt(int level) {
  return findBy(tableRows<FactionMachineConfig>("LegionTroops/FactionMachineConfig.csv"), &FactionMachineConfig::level,
                level);
}

struct opUnionPVE {
  static constexpr int routes = 6, kills = 10, allKills = 200, map = 50311;  // kills: of each player on a route
  static constexpr int64_t lasts = 1800, rest = 30;                          // rest: between two fights with the lord
  static constexpr int strikes = 60;                                         // that bring him down
};
