#pragma once

#include "game/logic/equip/MagicStones.h"

// What feeds the magic stones: what there is, and what the player has chosen. The choice lasts for one visit of the
// energy window, and the picker shares it.
struct GemFeed : OfAccount<GemFeed> {
  static std::vector<Item*> getStore();
  static int energyOf(const Item& item) { return int(item.ref->effects[0].whole()) * item.data.count; }

  std::vector<int64_t> chosen;  // items, in the order in which they were chosen
};
