#pragma once

// The dungeon of a legion: twelve camps and the lord of them all.

#include <string>
#include <vector>

#include "launch/framework/Fields.h"
#include "rules/Prize.h"
#include "rules/Tables.h"

// A prize of a camp. What is neither an item nor funds for the legion keeps its place in the list, and is nothing.
struct CampPrize : Prize {
  void read(const engine::Value& list) {
    const std::string& kind = list[0].text();
    if (kind.empty() || kind == "item" || kind == "fund") Prize::read(list);
  }
};

struct FactionPVEConfig {
  static constexpr int BOSS = 13;
  int pointId = 0, special = 0;
  std::string require;  // the rule that tells how its stars are won
  int level = 0, force = 0;
  std::vector<int> monster;                 // by place
  std::vector<CampPrize> starPrize, prize;  // {"item", 40041, 1} or {"fund", 400}
  FIELDS(pointId, special, require, level, force, monster, starPrize, prize)
};
inline const std::vector<FactionPVEConfig>& legionCamps() {
  return tableRows<FactionPVEConfig>("LegionCamp/FactionPVEConfig.csv");
}
inline const FactionPVEConfig* legionCamp(int pointId) {
  return findBy(legionCamps(), &FactionPVEConfig::pointId, pointId);
}

struct opFactionPVEConfig {
  static constexpr int minLevel = 3, fightCount = 5, bossFightCount = 3, openBossStar = 20;
  static constexpr int opensAt = 10;        // the hour at which leaders open it
  static constexpr int64_t pause = 5 * 60;  // between two fights against the lord
};
inline constexpr auto FACT_PVE_TIME = "factPVETime";  // the hero's record of when that pause ends
