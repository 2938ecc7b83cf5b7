#pragma once

#include "game/logic/item/ItemSystem.h"
#include "launch/ui/ui_util.h"

struct ItemAction {
  std::string title;
  Handler<> run;
};

// The tip of an item beside the point that was touched. An owned item offers what can be done with it; a screen that
// names actions of its own offers those instead.
void showItemHint(const Item& item, Point at, std::vector<ItemAction> actions = {});
void showItemHint(int entry, Point at, int quality = 0);  // what an item of that kind is
