#pragma once

#include <array>

#include "game/logic/item/ItemSystem.h"

using MaskSlots = std::array<int64_t, 2>;  // the masks to be joined; 0 for an empty place

// The player chooses a mask for one of the places.
void showEquipHSelect(const MaskSlots& slots, size_t place, Handler<const Item&> chosen);
