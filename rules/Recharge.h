#pragma once

#include <vector>

#include "launch/framework/Fields.h"
#include "rules/Prize.h"

// A reward that its table writes in three parts: the kind, which the entry tells as well, the entry, and the count.
struct DayReward : Prize {
  void read(const engine::Value& list) { Prize::operator=({int32_t(list[1].whole()), int32_t(list[2].whole(1))}); }
};

// What buying diamonds brings on each of a player's first days.
struct EveryDayFirstPayConfig {
  int offer = 1, day = 1;
  std::vector<DayReward> reward;
  FIELDS(offer, day, reward)

  std::vector<Prize> prizes() const { return {reward.begin(), reward.end()}; }
};
