#pragma once

#include <set>

#include "game/logic/item/ItemSystem.h"
#include "rules/equip/EquipRules.h"

inline constexpr auto ENHANCE_TIPS = "enhance";  // the red dots that lead there

EnhancePlan planEnhancing(const Item& piece);  // as far as the hero's coins and materials allow

// The gear that the pets who fight are going to keep, as far as half of the hero's coins would raise it by some levels.
std::set<int64_t> piecesWorthEnhancing();
