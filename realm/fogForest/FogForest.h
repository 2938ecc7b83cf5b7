#pragma once

#include "game/net/FogForest.h"
#include "realm/fight/Wounds.h"

namespace realm {

// A hero's walk through the fog forest.
struct Forest {
  static constexpr auto NAME = "fogForest";
  int64_t day = 0;
  int32_t riddles = 0;  // that he was asked today
  int32_t best = 0;     // the highest layer whose boss he has beaten today
  ForestRecord record;
  Wounds pets;
  std::vector<int32_t> tasks;  // that are behind him
  FIELDS(day, riddles, best, record, pets, tasks)
};

}  // namespace realm
