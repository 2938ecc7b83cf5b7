// What the gear of a pet gives it: each piece, what lies in it, and what some of them give together.

#include "realm/equip/EquipSkills.h"
#include "realm/equip/Workshop.h"
#include "realm/fight/Gifts.h"
#include "realm/gem/ElementStones.h"
#include "rules/Tables.h"

namespace realm {
namespace {

void wear(Session& session, const ItemRecord& item, GearValues& gear) {
  gear.add(elementValues(session, item.id));
  gear.add(equipRules().valuesOf(item.piece()));
  gear.raise(SPEED, equipRules().speedShare(item.piece()));
  for (const ItemAttribute& attribute : item.attributes) gear.add(attribute.key, attribute.value);
  const SkillGift skill = giftOfSkill(session, item.id);
  gear.add(skill.attribute, skill.value);
}

const Gift WORN(+[](Session& session, int pet, GearValues& gear) {
  static const auto plain = rowsBy(&EquipTemplate::entry, tableRows<EquipTemplate>("Item/equips.csv"));
  static const auto suits = rowsBy(&SuitTemplate::Id, tableRows<SuitTemplate>("Item/suits.csv"));
  std::vector<EquipPiece> resonating;
  std::map<int, int> ofSuit;  // how many pieces of each
  for (const ItemRecord& item : session.part<Bag>().all()) {
    if (item.store != ItemRecord::WORN_BY_PET || item.equip_owner != pet) continue;
    wear(session, item, gear);
    if (itemTemplates().at(item.entry).type != ITEM_TYPE_MASK) resonating.push_back(item.piece());
    if (const EquipTemplate* piece = valueAt(plain, item.entry)) {
      gear.add(piece->base, int((piece->low + piece->high) / 2));
      ++ofSuit[piece->suit];
    }
  }
  gear.add(equipRules().resonanceValues({resonateEquipStar, resonateEnhanceLevel, resonatePromote}, resonating));
  for (const auto& [id, worn] : ofSuit)
    if (const SuitTemplate* suit = valueAt(suits, id))
      for (const auto& [pieces, attribute, value] : suit->gifts())
        if (worn >= pieces) gear.add(attribute, value);
});

}  // namespace
}  // namespace realm
