#pragma once

#include <string_view>
#include <utility>

#include "game/logic/role/Hero.h"
#include "rules/Growth.h"

inline constexpr HeroProperty<std::vector<std::string>> HERO_CLOSED{"closedFunctions"};

// The hero as one role among those of the account.
struct RoleSystem {
  static int64_t getRoleCreateTime() { return GetHeroProperty(HERO_CREATED); }

  // The experience that the hero's level needs, and whether there is a level above it.
  static std::pair<int, bool> getLevelupExp() {
    const int level = int(GetHeroProperty(HERO_LEVEL));
    return {heroExpOf(level), level < TOP_LEVEL};
  }

  // Whether the server has left a function on.
  static bool chenkFunctionIsOpen(std::string_view function) {
    return !contains(GetHeroProperty(HERO_CLOSED), function);
  }

  static void openShopScore();  // the game's page in the shop of the platform, to rate it there
};
