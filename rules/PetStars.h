/*
 * Counts a pet's rows in the break table to tell how many stars it can get, with MOST_STARS for
 * none.
 */
#pragma once

#include <algorithm>

#include "rules/PetConfig.h"
#include "rules/Tables.h"

// A star that a pet can get.
struct PetBreakConfig {
  int entry = 0, level = 0;
  FIELDS(entry, level)
};
inline int mostStars(int pet) {
  const auto& rows = tableRows<PetBreakConfig>("Pet/PetBreakConfig.csv");
  const auto stars = int(std::ranges::count(rows, pet, &PetBreakConfig::entry));
  return stars ? stars : MOST_STARS;
}
