#pragma once

#include <string>

#include "game/logic/item/ItemSystem.h"
#include "game/logic/ui/kit/ItemHint.h"

bool canUse(const Item& item);
bool isHighEnough(const Item& item);  // the hero, for it
// A chest, a purse or enough shards: as long as it lies in the bag it is of no use. Whoever keeps potions may need
// them.
bool waitsToBeOpened(const Item& item);
void useItem(const Item& item);      // asks first, unless its kind is used in a way of its own
void useMany(const Item& item);      // in a chosen quantity, if there are several
void composeItem(const Item& item);  // asks how many are to be made of it

std::vector<ItemAction> bagActions(const Item& item);  // what can be done with an item of the bag

// Registers a kind of item that is used in a way of its own: it opens a window, or asks for somebody.
class ItemUse {
 public:
  using Use = void (*)(const Item& item, int count);
  ItemUse(std::string action, Use use);  // of the items with that action in their table
  ItemUse(bool (*serves)(const Item& item), Use use);
  static Use find(const Item& item);  // nothing for an ordinary item

 private:
  struct Kind;
  static std::vector<Kind>& kinds();
};
