#pragma once

#include <map>

#include "rules/equip/ForgeConfig.h"

inline constexpr auto FORGE_TIPS = "forge";  // the red dots that lead there

bool hasMaterials(const ForgeRecipe& recipe);

// Of what the hero could forge at once, the finest piece for each slot, when somebody who fights has nothing as good:
// whom it would serve, by the entry of the piece.
std::map<int, int> piecesWorthForging();
