#pragma once

#include <array>

#include "rules/ItemConfig.h"

// What pets wear: one piece of each kind, in the order in which they are shown.
inline constexpr std::array<opItemType, 5> PET_SLOTS{ITEM_TYPE_MASK, ITEM_TYPE_WEAPON, ITEM_TYPE_CLOTH, ITEM_TYPE_CAP,
                                                     ITEM_TYPE_SHOE};
inline constexpr int MAX_USE_GEMTYPE_COUNT = 4;  // of a pet's pieces may carry gems of one kind
