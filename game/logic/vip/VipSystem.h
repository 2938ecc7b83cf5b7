#pragma once

#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"

// What the hero's VIP level allows.
struct VipSystem : Singleton<VipSystem> {
  int GetVipLevel() const { return int(GetHeroProperty("VIP_level").whole()); }
  std::string getVipLevelName(int level) const { return Localize_cns("VIP_LEVEL", level); }
  int GetVipCanRestartTower() const { return GetVipLevel() / 3; }
};
