#pragma once

// The gear of the companion spirit and of mounts: one family, with settings of its own for either kind.

#include <array>
#include <string>

#include "rules/ItemConfig.h"

enum class MagicKind { Fairy = 1, Ride = 2 };

// Weapon, clothes, helmet and shoes, as every screen shows them.
using MagicSlots = std::array<opItemType, 4>;
constexpr MagicSlots slotsOf(MagicKind kind) {
  return kind == MagicKind::Fairy
             ? MagicSlots{ITEM_TYPE_FAIRY_WEAPON, ITEM_TYPE_FAIRY_CLOTH, ITEM_TYPE_FAIRY_CAP, ITEM_TYPE_FAIRY_SHOE}
             : MagicSlots{ITEM_TYPE_RIDE_WEAPON, ITEM_TYPE_RIDE_CLOTH, ITEM_TYPE_RIDE_CAP, ITEM_TYPE_RIDE_SHOE};
}

// What a companion spirit gains when all that it wears is enhanced so far: pairs of an attribute and its whole bonus.
struct MagicResonance {
  int resonateIndex = 0;
  engine::Value effect;
  FIELDS(resonateIndex, effect)
};
