#pragma once

#include <set>

#include "game/logic/item/ItemSystem.h"
#include "rules/equip/EquipRules.h"

inline constexpr auto ENHANCE_TIPS = "enhance";  // the red dots that lead there

EnhancePlan planEnhancing(const Item& piece);  // as far as the hero's coins and materials allow

// Somebody who fights has nothing of a higher star, and half of the coins would raise it by some levels.
std::set<int64_t> piecesWorthEnhancing();
