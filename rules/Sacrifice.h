#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "launch/framework/Fields.h"
#include "rules/Prize.h"

// The circle of sacrifice: six nodes that rise one after another, a level at a time.
inline constexpr int SACRIFICE_MAX_LEVEL = 50, FIRST_NODE = 183, LAST_NODE = 188;

struct SacrificeNode {
  int node = 0;
  std::string effect;  // "demage" or "maxHP"
  double value = 0;    // a fraction, of each level
  FIELDS(node, effect, value)
};

// The nodes below the next one are a level ahead of the circle.
inline int levelOfNode(int node, int level, int next) { return level + (level < SACRIFICE_MAX_LEVEL && node < next); }

// What all nodes together give, as a fraction.
inline double circleGives(const std::vector<SacrificeNode>& nodes, std::string_view effect, int level, int next) {
  double total = 0;
  for (const SacrificeNode& node : nodes)
    if (node.effect == effect) total += node.value * levelOfNode(node.node, level, next);
  return total;
}

// What it takes to bring a node to that level.
struct SacrificeConfig {
  int level = 0;
  std::vector<Prize> item;
  int funds = 0, rate = 0, activityIncrease = 0;  // the last two in percent
  FIELDS(level, item, funds, rate, activityIncrease)

  // Without what the activity adds: that may exceed all certainty.
  int successRate(int bonus, bool doubled) const { return std::min((rate + bonus) * (doubled ? 2 : 1), 100); }
};

// The hoop that a hero shows: none below the first one.
inline constexpr int FIRST_HOOP = 5, NO_HOOP = 100;
