#pragma once

#include "game/logic/role/Hero.h"

// What paying players may do more.
struct VipSystem {
  static int GetVipLevel() { return int(GetHeroProperty("VIP_level").whole()); }
};
