#pragma once

#include <vector>

#include "rules/battle/FightType.h"

// The ways in which a lineup gets stronger, as a lost battle offers them.
struct WayToGetStronger {
  const char* titleKey;
  const char* image;
  const char* window;  // where it leads
  bool (*check)(opFightType lost);
  void (*open)();
  bool (*canNow)() = nullptr;  // the hero has all that it takes
};
const std::vector<WayToGetStronger>& waysToGetStronger();
