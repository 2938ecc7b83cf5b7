#include "game/logic/equip/MagicEquip.h"

#include <algorithm>

#include "game/logic/equip/Workshop.h"
#include "game/logic/fairy/FairySystem.h"
#include "game/logic/mounts/MountsSystem.h"
#include "game/logic/text/Figures.h"

std::vector<Item*> magicBag(MagicKind kind) {
  return kind == MagicKind::Ride ? MountsSystem::getRideEquipList() : ItemSystem::getInstance().getStore(FairyEquip);
}

std::vector<Item*> magicWorn(MagicKind kind) {
  return kind == MagicKind::Ride ? MountsSystem::getEquipHaveUseList() : ItemSystem::getInstance().getFairyEquipList();
}

MagicWorn wornByFairy(const FairyRecord& fairy) {
  constexpr MagicSlots SLOTS = slotsOf(MagicKind::Fairy);
  MagicWorn worn{};
  std::ranges::transform(SLOTS, worn.begin(),
                         [&fairy](opItemType slot) { return FairySystem::getInstance().getWornEquip(fairy, slot); });
  return worn;
}

bool isResonating(const MagicWorn& worn, int level) {
  return std::all_of(worn.begin(), worn.end(),
                     [level](const Item* item) { return item && item->data.enhance_level >= level; });
}

std::string GetEquipAttrRange(int entry) {
  const LegendGear* gear = equipRules().legend(entry);
  if (!gear) return "";
  const ValueRange range = equipRules().baseRange(entry);
  return ItemSystem::getInstance().attribute(gear->attribute).name + " " + rangeText(int(range.low), int(range.high));
}
