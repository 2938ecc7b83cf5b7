#pragma once

#include "game/logic/role/Hero.h"

// The hero's craft.
struct EquipMakeSystem {
  static int GetSkill() { return int(GetHeroProperty("sacrifice").whole()); }  // the sacrifice level
};
