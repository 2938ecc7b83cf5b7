#pragma once

// The hero's mounts. Each joins him at a level of his and stays. Whoever rides is faster on the map, and all but the
// first make every pet stronger.

#include "rules/Bonus.h"
#include "rules/Tables.h"

inline constexpr int MOST_MOUNTS = 5;
inline constexpr float RIDING_PACE = 1.4f;  // of a walker's

struct RideListConfig {
  int Id = 0;
  std::string name;
  int model = 0, level = 0;    // its figure, and the hero's level at which it comes
  std::vector<Bonus> Effects;  // pairs of an attribute and what every pet gains
  FIELDS(Id, name, model, level, Effects)
};
const RideListConfig* rideConfig(int id);
std::vector<int32_t> mountsAt(int heroLevel);  // the first to come stands first
Bonuses giftsOfMounts(const std::vector<int32_t>& mounts);
