/*
 * Answers what the game asks about the hero's VIP level, reading his properties and records afresh
 * each time.
 */
#pragma once

#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/net/Pay.h"

inline constexpr HeroProperty<int64_t> HERO_VIP_LEVEL{"VIP_level"};
inline constexpr HeroProperty<int64_t> HERO_BOUGHT{RECHARGE_COUNT};

// What paying players may do more.
struct VipSystem {
  static int GetVipLevel() { return int(GetHeroProperty(HERO_VIP_LEVEL)); }
  // Either sign is enough: at level 0 the hero still counts as having paid, unless the record
  // reads 1.
  static bool hasPaid() { return GetVipLevel() > 0 || getSaveRecord(FIRST_RECHARGE).whole() != 1; }  // ever
  static std::string getVipLevelName(int level) { return Localize_cns("VIP_LEVEL_NAME", level); }
  // Level 3 gives VIP3; level 0 gives an empty text, so no badge.
  static std::string badge(int level) { return level > 0 ? "VIP" + std::to_string(level) : ""; }  // on a portrait
};
