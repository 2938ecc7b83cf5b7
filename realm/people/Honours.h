#pragma once

#include "launch/framework/Fields.h"

namespace realm {

// The title that a hero has earned.
struct EarnedHonour {
  static constexpr auto NAME = "honour";
  int32_t honour = 0;
  FIELDS(honour)
};

}  // namespace realm
