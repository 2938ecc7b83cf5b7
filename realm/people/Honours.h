#pragma once

#include <vector>

#include "launch/framework/Fields.h"
#include "realm/Realm.h"

namespace realm {

// The titles that a hero has earned, and the one that he bears.
struct EarnedHonour {
  static constexpr auto NAME = "honour";
  int32_t honour = 0;
  std::vector<int32_t> earned;
  FIELDS(honour, earned)
};

void earnHonours(Session& session);  // whatever his deeds are enough for by now, and he is told

}  // namespace realm
