#pragma once

#include "realm/people/People.h"

namespace realm {

// The many players whom nobody here knows by name: they fill rankings, legions and contests. A number always stands for
// the same one.
inline constexpr int64_t FIRST_STRANGER = 2'000'000, LAST_STRANGER = 2'999'999;
constexpr bool isStranger(int64_t id) { return id >= FIRST_STRANGER && id <= LAST_STRANGER; }
Person stranger(int number, int level = 0);  // 0: of some level between 15 and 60

}  // namespace realm
