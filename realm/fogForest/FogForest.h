#pragma once

#include "game/net/FogForest.h"
#include "realm/Realm.h"
#include "realm/fight/Wounds.h"

namespace realm {

// A hero's walk through the fog forest.
struct Forest {
  static constexpr auto NAME = "fogForest";
  int64_t day = 0;
  int32_t riddles = 0;   // that he was asked today
  int32_t best = 0;      // the highest layer whose boss he has beaten today
  int32_t attacked = 0;  // the layer whose boss he fights now
  ForestRecord record;
  Wounds pets;
  std::vector<int32_t> tasks;  // that are behind him
  FIELDS(day, riddles, best, attacked, record, pets, tasks)
};

}  // namespace realm
