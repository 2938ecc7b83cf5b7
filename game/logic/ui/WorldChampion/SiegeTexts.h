/*
 * Builds the texts that several siege windows share, each from a wall, a server, a health pair or
 * the starting minute.
 */
#pragma once

// What the windows of the siege say alike.

#include "game/logic/login/LoginSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "rules/WorldChampion.h"

inline std::string wallName(const SiegeWall& wall) {
  return Localize_cns(wall.isInner() ? "NW_WORLD_CHAMPION_CONTENT9" : "NW_WORLD_CHAMPION_CONTENT10", wall.number());
}
// Servers bear their numbers alone, and of these the last three digits.
inline std::string serverText(int serverId, const std::string& name = {}) {
  // A known server goes by the id in its configuration, an unknown one by the id given. Number
  // 12045 becomes "S45", since the remainder carries no leading zeros.
  const auto known = LoginSystem::getInstance().getServerConfigInfoById(serverId);
  const int number = known ? known->id : serverId;
  return Localize_cns("NW_WORLD_CHAMPION_CONTENT30", name.empty() ? "S" + std::to_string(number % 1000) : name);
}
inline std::string beginTime() {
  constexpr int BEGIN = WorldChampionRules::startMinute;
  // A start at minute 1205 reads 20:05.
  return format("%d:%02d", BEGIN / 60, BEGIN % 60);
}
inline std::string soonText() {
  return Localize_cns("NW_WORLD_CHAMPION_CONTENT1") + Localize_cns("NW_WORLD_CHAMPION_CONTENT11", beginTime());
}
inline std::string healthText(int64_t hp, int64_t maxHp) {
  // 150 of 200 gives 75; a greatest health of 0 gives 0 instead of a division by zero.
  return Localize_cns("NW_WORLD_CHAMPION_CONTENT4", maxHp ? 100.0 * double(hp) / double(maxHp) : 0);
}
