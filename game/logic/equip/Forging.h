#pragma once

#include <set>

#include "rules/equip/EquipConfig.h"
#include "rules/equip/ForgeConfig.h"

inline constexpr auto FORGE_TIPS = "forge", POWDER_SHOP_TIPS = "powderShop";  // the red dots that lead there

bool hasMaterials(const ForgeRecipe& recipe);

// Of what the hero could forge at once, the finest piece for each slot, when somebody who fights has nothing as good.
std::set<int> piecesWorthForging();
std::set<int> piecesWorthPowder();             // the same of what is sold for legend powder
bool isSoldForPowder(const LegendGear& gear);  // neither masks nor the highest grades are
