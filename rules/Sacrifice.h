#pragma once

#include <algorithm>
#include <vector>

#include "rules/Bonus.h"
#include "rules/Prize.h"
#include "rules/Tables.h"

// The circle of sacrifice: six nodes that rise one after another, a level at a time.
inline constexpr int SACRIFICE_MAX_LEVEL = 50, FIRST_NODE = 183, LAST_NODE = 188;

// The nodes below the next one are a level ahead of the circle.
inline int levelOfNode(int node, int level, int next) { return level + (level < SACRIFICE_MAX_LEVEL && node < next); }

// What a level of a node brings, and what it takes.
struct SacrificeConfig {
  int node = 0, level = 0;
  std::vector<Bonus> effect;  // shares: "demage" and "maxHP"
  std::vector<Prize> item;
  int funds = 0, rate = 0, activityIncrease = 0;  // the last two in percent
  FIELDS(node, level, effect, item, funds, rate, activityIncrease)

  // The chance in percent, without what the activity adds: windows show that apart, as the sum may exceed 100.
  int successRate(int bonus, bool doubled) const { return std::min((rate + bonus) * (doubled ? 2 : 1), 100); }
};

inline const std::vector<SacrificeConfig>& sacrificeSteps() {
  return tableRows<SacrificeConfig>("Sacrifice/SacrificeConfig.csv");
}
inline const SacrificeConfig* sacrificeStep(int node, int level) {
  for (const SacrificeConfig& step : sacrificeSteps())
    if (step.node == node && step.level == level) return &step;
  return nullptr;
}

// What all nodes together give of "demage" or "maxHP", as a share.
inline double circleGives(std::string_view effect, int level, int next) {
  const int attribute = abilityNameToIndex(effect);
  double total = 0;
  for (const SacrificeConfig& step : sacrificeSteps())
    if (step.level <= levelOfNode(step.node, level, next))
      for (const Bonus& bonus : step.effect)
        if (bonus.attribute == attribute) total += bonus.value;
  return total;
}

// The hoop that a hero shows: none below the first one.
inline constexpr int FIRST_HOOP = 5, NO_HOOP = 100;
