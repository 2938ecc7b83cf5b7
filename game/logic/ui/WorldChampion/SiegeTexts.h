#pragma once

// What the windows of the siege say alike.

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "rules/WorldChampion.h"

inline std::string wallName(const SiegeWall& wall) {
  return Localize_cns(wall.isInner() ? "NW_WORLD_CHAMPION_CONTENT9" : "NW_WORLD_CHAMPION_CONTENT10", wall.number());
}
inline std::string healthText(int64_t hp, int64_t maxHp) {
  return Localize_cns("NW_WORLD_CHAMPION_CONTENT4", maxHp ? 100.0 * double(hp) / double(maxHp) : 0);
}
