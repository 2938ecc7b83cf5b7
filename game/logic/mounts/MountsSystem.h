#pragma once

#include "game/logic/item/ItemSystem.h"

// The hero's mounts, as far as they have come: what they wear.
struct MountsSystem {
  static std::vector<Item*> getRideEquipList() { return ItemSystem::getInstance().getStore(RideEquip); }  // in the bag
  static std::vector<Item*> getEquipHaveUseList() { return ItemSystem::getInstance().getMountEquipList(); }
};
