#include "realm/fight/Wounds.h"

#include "engine/core/Find.h"

namespace realm {

void bringWounds(BattleRecord& begun, const Wounds& pets) {
  const auto known = [&](const BattleFighter& fighter) {
    const bool isPet = fighter.side == FIGHT_LEFT && fighter.type == OBJECT_TYPE_PET;
    return isPet ? engine::findBy(pets, &WoundedPet::entry, fighter.entry) : nullptr;
  };
  std::erase_if(begun.fighters, [&](const BattleFighter& fighter) {
    const WoundedPet* pet = known(fighter);
    return pet && pet->health <= 0;
  });
  for (BattleFighter& fighter : begun.fighters)
    if (const WoundedPet* pet = known(fighter)) fighter.wounds = pet->wounds;
}

void noteWounds(Wounds& pets, const BattleRecord& record) {
  for (const BattleFighter& fighter : record.fighters) {
    const auto [left, most] = healthAfter(record, fighter.combatId);
    if (fighter.side != FIGHT_LEFT || fighter.type != OBJECT_TYPE_PET || most == 0) continue;
    std::erase_if(pets, [&](const WoundedPet& pet) { return pet.entry == fighter.entry; });
    pets.push_back({fighter.entry, left, most - left});
  }
}

std::pair<int, int> healthAfter(const BattleRecord& record, int combatId) {
  std::pair<int, int> health;
  for (const BattleEvent& event : record.events) {
    if (event.target != combatId) continue;
    if (event.what == BattleMoment::Enter) health.second = event.most;
    if (event.what == BattleMoment::Enter || event.what == BattleMoment::Hurt || event.what == BattleMoment::Heal)
      health.first = std::max(0, event.left);
  }
  return health;
}

}  // namespace realm
