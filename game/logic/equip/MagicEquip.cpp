#include "game/logic/equip/MagicEquip.h"

#include <algorithm>

#include "game/logic/text/Localize.h"

MagicWorn wornByFairy(int fairyEntryId) {
  constexpr MagicSlots SLOTS = slotsOf(MagicKind::Fairy);
  MagicWorn worn{};
  for (Item* item : ItemSystem::getInstance().getFairyEquipList()) {
    const auto slot = std::find(SLOTS.begin(), SLOTS.end(), item->ref->type);
    if (item->data.equip_owner == fairyEntryId && slot != SLOTS.end()) worn[size_t(slot - SLOTS.begin())] = item;
  }
  return worn;
}

bool isResonating(const MagicWorn& worn, int level) {
  return std::all_of(worn.begin(), worn.end(),
                     [level](const Item* item) { return item && item->data.enhance_level >= level; });
}

std::string GetShortTips(const Item& item) {
  std::string text;
  for (const auto& [key, value] : item.data.attributes)
    text += (text.empty() ? "" : Localize_cns("DOUHAO")) +
            format("%s +%d", ItemSystem::getInstance().attribute(key).name, value);
  return text.empty() ? item.ref->tips : text;
}
