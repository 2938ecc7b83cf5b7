// What the gear of a pet gives it: the pieces, and what lies in each of them.

#include "rules/equip/WornGear.h"

#include "realm/equip/EquipSkills.h"
#include "realm/equip/Workshop.h"
#include "realm/fight/Gifts.h"
#include "realm/gem/ElementStones.h"

namespace realm {
namespace {

const Gift WORN(+[](Session& session, int pet, GearValues& gear) {
  WornPieces worn;
  for (const ItemRecord& item : session.part<Bag>().all()) {
    if (item.store != ItemRecord::WORN_BY_PET || item.equip_owner != pet) continue;
    gear.add(elementValues(session, item.id));
    for (const ItemAttribute& attribute : item.attributes) gear.add(attribute.key, attribute.value);
    const SkillGift skill = giftOfSkill(session, item.id);
    gear.add(skill.attribute, skill.value);
    const ItemTemplate* kind = valueAt(itemTemplates(), item.entry);
    const auto slot = kind ? std::ranges::find(PET_SLOTS, kind->type) : PET_SLOTS.end();
    if (slot != PET_SLOTS.end()) worn[size_t(slot - PET_SLOTS.begin())] = item.piece();
  }
  addWorn(equipRules(), worn, gear);
});

}  // namespace
}  // namespace realm
