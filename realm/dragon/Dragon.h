/*
 * Keeps one player's dragon and its souls together as holyDragon.
 */
#pragma once

#include "rules/Dragon.h"

namespace realm {

struct HolyDragon {
  static constexpr auto NAME = "holyDragon";
  DragonRecord dragon;
  std::vector<DragonSoul> souls;
  FIELDS(dragon, souls)
};

}  // namespace realm
