/*
 * Picks the store for a kind of magic gear, the mounts' lists for Ride and the fairy lists for
 * anything else, and writes out the range of a new piece's base value.
 */
#include "game/logic/equip/MagicEquip.h"

#include "game/logic/equip/Workshop.h"
#include "game/logic/mounts/MountsSystem.h"
#include "game/logic/text/Figures.h"

std::vector<Item*> magicBag(MagicKind kind) {
  return kind == MagicKind::Ride ? MountsSystem::getRideEquipList() : ItemSystem::getInstance().getStore(FairyEquip);
}

std::vector<Item*> magicWorn(MagicKind kind) {
  return kind == MagicKind::Ride ? MountsSystem::getEquipHaveUseList() : ItemSystem::getInstance().getFairyEquipList();
}

std::string GetEquipAttrRange(int entry) {
  const LegendGear* gear = equipRules().legend(entry);
  if (!gear) return "";
  const ValueRange range = equipRules().baseRange(entry);
  // Values below 1 are shares: 0.05 to 0.08 is shown as 5 to 8 with a percent sign.
  const bool isShare = gear->value < 1;
  return ItemSystem::getInstance().attribute(gear->attribute).name + " " +
         (isShare ? rangeText(100 * range.low, 100 * range.high) + "%" : rangeText(int(range.low), int(range.high)));
}
