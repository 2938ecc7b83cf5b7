#pragma once

#include <algorithm>
#include <string_view>

#include "game/logic/role/Hero.h"

// The hero as one role among those of the account.
struct RoleSystem {
  static int64_t getRoleCreateTime() { return GetHeroProperty("createTime").whole(); }

  // Whether the server has left a function on.
  static bool chenkFunctionIsOpen(std::string_view function) {
    const auto& closed = GetHeroProperty("closedFunctions").items();
    return std::none_of(closed.begin(), closed.end(), [&](const Value& name) { return name.text() == function; });
  }
};
