#pragma once

#include <string_view>

#include "game/logic/role/Hero.h"

inline constexpr HeroProperty<std::vector<std::string>> HERO_CLOSED{"closedFunctions"};

// The hero as one role among those of the account.
struct RoleSystem {
  static int64_t getRoleCreateTime() { return GetHeroProperty(HERO_CREATED); }

  // Whether the server has left a function on.
  static bool chenkFunctionIsOpen(std::string_view function) {
    return !contains(GetHeroProperty(HERO_CLOSED), function);
  }
};
