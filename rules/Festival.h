#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "rules/Prize.h"

// Festivals last some days of every year. Their days stand together in one table; all else about a festival is its own.

// From its beginning to its end, which is the midnight after its last day.
struct FestivalTime {
  int64_t begin = 0, end = 0;
};
// Nothing while the festival is not held. The zone: how many seconds the player's clock is ahead of the world's.
std::optional<FestivalTime> festivalAt(std::string_view key, int64_t now, int64_t zone);

// What a festival makes of other things.
struct FestivalRecipe {
  Prize get;
  std::vector<Prize> need;
  FIELDS(get, need)
};
std::vector<FestivalRecipe> festivalRecipes(std::string_view key);  // in the order of their buttons
