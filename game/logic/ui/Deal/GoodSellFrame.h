#pragma once

#include "game/logic/item/ItemSystem.h"

void showGoodSellFrame();             // what the market takes of the hero's items
void sellAtMarket(const Item& item);  // the same, with the question how many of this one
