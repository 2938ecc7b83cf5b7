#pragma once

#include "realm/Realm.h"
#include "rules/MagicStone.h"

namespace realm {

// The rooms of the hero's magic stones.
struct MagicRooms {
  static constexpr auto NAME = "magicRooms";
  std::vector<int32_t> levels = std::vector<int32_t>(opMagicStoneConfig::rooms, 1);
  int32_t energy = 0;
  FIELDS(levels, energy)
};

const MagicStoneTables& stoneTables();
int stoneLevel(Session& session, int entry);  // of all such stones; 1 for anything else

}  // namespace realm
