#pragma once

#include "game/logic/deal/TradeSystem.h"
#include "game/logic/item/ItemSystem.h"

enum DealType : int {
  DEAL_SELL = 1,       // to the market
  DEAL_BUY,            // from it
  DEAL_COMPOSE_PAIR,   // the template names what one result takes, as a pair
  DEAL_COMPOSE_STONE,  // or as a number
  DEAL_COMPOSE,        // the caller names it
  DEAL_USE,
};

struct Deal {
  DealType type = DEAL_SELL;
  int changeInfo = 1;  // how many of the item one result or one use takes
  TradeRow pirce;      // of the first two types
};

// How many units of an item a deal takes. The callback gets the number, at least 1, and never hears of a dialog closed.
void showDealItemFrame(const Item& item, const Deal& deal, Handler<int> callback);
