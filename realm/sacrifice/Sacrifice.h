#pragma once

#include "rules/Sacrifice.h"

namespace realm {

// How far the hero has come with the circle's next level, and the hoop that he shows.
struct SacrificeCircle {
  static constexpr auto NAME = "sacrificeCircle";
  int32_t next = FIRST_NODE, bonus = 0, hoop = NO_HOOP;
  FIELDS(next, bonus, hoop)
};

}  // namespace realm
