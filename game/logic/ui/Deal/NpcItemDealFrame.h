#pragma once

#include "game/logic/deal/NpcShop.h"

// Buys from somebody who takes a currency of his own, of which the player has `balance`. The callback gets the number
// as soon as the player has confirmed; the item follows from the server.
void showNpcItemDealFrame(const SellItemConfig& row, const Item& item, int balance, Handler<int> callback);
