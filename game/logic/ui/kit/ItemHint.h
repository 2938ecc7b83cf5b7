#pragma once

#include "game/logic/item/ItemSystem.h"
#include "launch/ui/ui_util.h"
#include "rules/Prize.h"

struct ItemAction {
  std::string title;
  Handler<> run;
  bool refuses = false;  // looks shut, and says why
};

// The tip of an item beside the point that was touched, with what the screen lets the player do with it.
void showItemHint(const Item& item, Point at, std::vector<ItemAction> actions = {});
void showItemHint(int entry, Point at, int quality = 0);  // what an item of that kind is

// The number of gear that was won just now: pieces of one name differ, and by the time that somebody looks at it the
// newest may be another. `followed` tells how many of its kind have come since. 0 for other items.
int64_t wonPiece(const Prize& prize, size_t followed = 0);
