#pragma once

#include "game/logic/role/Hero.h"

inline constexpr HeroProperty<int64_t> HERO_SACRIFICE{"sacrifice"};

// The hero's craft.
struct EquipMakeSystem {
  static int GetSkill() { return int(GetHeroProperty(HERO_SACRIFICE)); }  // the sacrifice level
};
