#pragma once

#include "game/logic/item/ItemSystem.h"

enum DealType { DEAL_COMPOSE = 5, DEAL_USE = 6 };

namespace wnd {

// How many units of an item a deal takes. `each`: how many of the item one result takes.
struct DealItemFrame {
  virtual void setItemAndShow(const Item& item, Handler<int> callback, DealType type, int each) = 0;
};

}  // namespace wnd
