/*
 * Works out what the parts in the bag can be made into. The count needed comes from the super item
 * table or from an exchange action, and a stack yields its count divided by that.
 */
#include "game/logic/item/Crafting.h"

namespace {

int resultOf(const Item& parts) {
  return superItem(parts.data.entry) ? parts.data.entry + 1 : int(parts.ref->effects[0].whole());
}

// How many items of that entry can be made of the parts.
int madeOf(const Item& parts, int entry) {
  const int needed = neededToCompose(parts);
  // The test for more than 0 also guards the division. 45 parts at 20 each make 2.
  return needed > 0 && resultOf(parts) == entry ? parts.data.count / needed : 0;
}

}  // namespace

int neededToCompose(const Item& parts) {
  if (const SuperItemUseConfig* super = superItem(parts.data.entry)) return super->count;
  return parts.ref->action == "exchangeItem" ? int(parts.ref->effects[1].whole()) : 0;
}

Item* partsOf(int entry) {
  for (Item* parts : ItemSystem::getInstance().getStore(DaoJu))
    if (madeOf(*parts, entry)) return parts;
  return nullptr;
}

int withinReach(int entry) {
  int count = ItemSystem::getInstance().ItemCount(entry);
  // Stacks are not pooled: two of 15, at 20 each, add nothing.
  for (const Item* parts : ItemSystem::getInstance().getStore(DaoJu)) count += madeOf(*parts, entry);
  return count;
}
