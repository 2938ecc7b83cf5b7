#pragma once

#include <string>

#include "game/logic/ui/kit/ItemIcon.h"

// The words that a pearl can bear, each with the most that it can be worth at that level.
std::string pearlChoices(int pearl, int level);

// A touch on a price: what it is, or when it is short where to get more. Whoever goes there comes back to these windows
// alone.
void onPearlCost(const CostTile& cost, Point at, std::vector<std::string> back);
