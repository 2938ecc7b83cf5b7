/*
 * Sorts item templates into the stores of the bag and reads the item and choice tables from CSV
 * text.
 */
#include "game/logic/item/ItemConfig.h"

#include "launch/framework/csv.h"

itemRefStore ItemTemplate::store() const {
  if (isEquip()) return isFairy() ? FairyEquip : Equip;
  switch (type) {
    case ITEM_TYPE_HERO: return YingHun;
    case ITEM_TYPE_MATERIAL: return Material;
    case ITEM_TYPE_JIPIN: return JinPin;
    default: return DaoJu;
  }
}

ItemTables ItemTables::read(const std::string& itemsCsv, const std::string& choicesCsv, bool translated) {
  ItemTables tables;
  for (ItemTemplate& item : rowsOf<ItemTemplate>(parseCsv(itemsCsv, 2, true, translated))) {
    // Copied first, because the move below empties the item. A later row with the same entry
    // replaces the earlier one.
    const int entry = item.entry;
    tables.items[entry] = std::move(item);
  }
  tables.choices = rowsOf<ChoiceItem>(parseCsv(choicesCsv, 2, true, translated));
  return tables;
}
