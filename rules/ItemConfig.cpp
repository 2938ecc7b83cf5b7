/*
 * Sorts items into the stores of the bag by type, and looks entries up in the item tables.
 */
#include "rules/ItemConfig.h"

#include <set>

#include "engine/core/Log.h"
#include "rules/KnownItems.h"
#include "rules/MagicStone.h"
#include "rules/Tables.h"

// Type 17 is gear of a mount and goes to RideEquip; types without a case, such as currency, end in
// DaoJu.
itemRefStore ItemTemplate::store() const {
  if (isEquip()) return isFairy() ? FairyEquip : isRide() ? RideEquip : Equip;
  switch (type) {
    case ITEM_TYPE_HERO: return YingHun;
    case ITEM_TYPE_MATERIAL:
    case ITEM_TYPE_SUCAI: return Material;
    case ITEM_TYPE_JIPIN:
    case ITEM_TYPE_ACTIVE_ITEM: return JinPin;
    case ITEM_TYPE_MAGIC_STONE: return Gem;
    default: return DaoJu;
  }
}

const SuperItemUseConfig* superItem(int entry) {
  return findBy(tableRows<SuperItemUseConfig>("Item/SuperItemUseConfig.csv"), &SuperItemUseConfig::entry, entry);
}

bool isItem(int entry) {
  const auto& known = ofTables([] {
    std::set<int> entries;
    for (const ItemTemplate& item : tableRows<ItemTemplate>("Item/items/")) entries.insert(item.entry);
    return entries;
  });
  // Each call with an unknown entry logs again, even for one that was asked before.
  if (!known.contains(entry)) engine::log(engine::LogLevel::Warning, "there is no item " + std::to_string(entry));
  return known.contains(entry);
}
