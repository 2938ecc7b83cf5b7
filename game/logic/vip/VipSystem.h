#pragma once

#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"

// What paying players may do more.
struct VipSystem {
  static int GetVipLevel() { return int(GetHeroProperty("VIP_level").whole()); }
  static std::string getVipLevelName(int level) { return Localize_cns("VIP_LEVEL_NAME", level); }
};
