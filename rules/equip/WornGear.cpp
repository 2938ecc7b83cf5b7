/*
 * Adds up in `gear` what worn pieces give: first each piece by itself, then what depends on the
 * whole outfit, which is why resonance and suits wait until the loop has seen every slot.
 */
#include "rules/equip/WornGear.h"

#include <cmath>

#include "rules/Tables.h"

void addWorn(const EquipRules& rules, const WornPieces& worn, GearValues& gear) {
  const auto& plain =
      ofTables([] { return rowsBy(&EquipTemplate::entry, tableRows<EquipTemplate>("Item/equips.csv")); });
  std::vector<EquipPiece> resonating;
  std::map<int, int> ofSuit;  // how many pieces of each
  for (size_t slot = 0; slot < worn.size(); ++slot) {
    if (!worn[slot]) continue;
    const EquipPiece& piece = *worn[slot];
    gear.add(rules.valuesOf(piece));
    gear.raise(SPEED, rules.speedShare(piece));
    // A mask gives its own values but takes no part in the resonance of the others.
    if (PET_SLOTS[slot] != ITEM_TYPE_MASK) resonating.push_back(piece);
    if (const EquipTemplate* ordinary = valueAt(plain, piece.entry)) {
      gear.add(ordinary->base, int(std::lround((ordinary->low + ordinary->high) / 2)));
      ++ofSuit[ordinary->suit];
    }
  }
  gear.add(rules.resonanceValues({resonateEquipStar, resonateEnhanceLevel, resonatePromote}, resonating));
  // Gifts add up: a suit with gifts at 2 and 4 pieces gives both to a wearer of 4. A suit id
  // without a row gives nothing.
  for (const auto& [id, pieces] : ofSuit)
    if (const SuitTemplate* suit = findBy(tableRows<SuitTemplate>("Item/suits.csv"), &SuitTemplate::Id, id))
      for (const auto& [needed, attribute, value] : suit->gifts())
        if (pieces >= needed) gear.add(attribute, value);
}
