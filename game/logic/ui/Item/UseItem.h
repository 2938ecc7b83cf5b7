#pragma once

#include <string>

#include "game/logic/item/ItemSystem.h"
#include "game/logic/ui/kit/ItemHint.h"

bool canUse(const Item& item);
bool isHighEnough(const Item& item);       // the hero, for it
std::string whyUseless(const Item& item);  // to the hero, here and now, as a touch tells it; empty when he can use it
// Whether an item is of no use as long as it lies in the bag: a chest, a purse or enough shards. A potion may be kept.
bool waitsToBeOpened(const Item& item);
std::string whyShut(const Item& item);  // why it cannot be used now; empty also when only the server knows
void useItem(const Item& item);         // asks first, unless its kind is used in a way of its own
void useMany(const Item& item);         // in a chosen quantity, if there are several
void composeItem(const Item& item);     // asks how many are to be made of it

std::vector<ItemAction> bagActions(const Item& item);  // what can be done with an item of the bag

// Registers a kind of item that is used in a way of its own: it opens a window, or asks for somebody. One without such
// a way only says when it is of no use.
class ItemUse {
 public:
  using Use = void (*)(const Item& item, int count);
  using Refusal = std::string (*)(const Item& item);                // empty while it can be used
  ItemUse(std::string action, Use use, Refusal refusal = nullptr);  // of the items with that action in their table
  ItemUse(bool (*serves)(const Item& item), Use use, Refusal refusal = nullptr);
  static Use find(const Item& item);  // nothing for an ordinary item
  static std::string refusal(const Item& item);

 private:
  struct Kind;
  static std::vector<Kind>& kinds();
  static const Kind* kindOf(const Item& item);
};
