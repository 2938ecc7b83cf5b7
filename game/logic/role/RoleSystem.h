#pragma once

#include <string_view>
#include <utility>

#include "game/logic/role/Config.h"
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

  // What the player has switched on for himself; all is on until he says otherwise.
  static bool getSystemSetting(const std::string& key) {
    return Config::getInstance().getRoleSetting("system", key, "1") == "1";
  }
  static void setSystemSetting(const std::string& key, bool on) {
    Config::getInstance().setRoleSetting("system", key, on ? "1" : "0");
  }

  static void openShopScore();  // the game's page in the shop of the platform, to rate it there
};
