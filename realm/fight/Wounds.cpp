/*
 * Carries the health of pets on the left from one battle to the next. noteWounds reads it from the
 * events of a finished battle, and bringWounds applies it to the next one before that begins. Pets
 * are matched by hero and entry together, so several heroes can share one list.
 */
#include "realm/fight/Wounds.h"

#include <algorithm>

namespace realm {

bool hasFallen(const Wounds& pets, int64_t hero, int32_t pet) {
  return std::ranges::any_of(pets, [&](const WoundedPet& each) { return each.is(hero, pet) && each.health <= 0; });
}

void bringWounds(BattleRecord& begun, const Wounds& pets) {
  const auto isOwnPet = [](const BattleFighter& fighter) {
    return fighter.side == FIGHT_LEFT && fighter.type == OBJECT_TYPE_PET;
  };
  // The fallen are taken out altogether; those left get their wounds below, and a pet without a
  // note comes in unchanged.
  std::erase_if(begun.fighters, [&](const BattleFighter& fighter) {
    return isOwnPet(fighter) && hasFallen(pets, fighter.roleId, fighter.entry);
  });
  for (BattleFighter& fighter : begun.fighters)
    for (const WoundedPet& pet : pets)
      if (isOwnPet(fighter) && pet.is(fighter.roleId, fighter.entry)) fighter.wounds = pet.wounds;
}

void noteWounds(Wounds& pets, const BattleRecord& record) {
  for (const BattleFighter& fighter : record.fighters) {
    const auto [left, most] = healthAfter(record, fighter.combatId);
    // A most of 0 means that no entry was recorded for this fighter, as for a reserve never
    // called, so its earlier note stays.
    if (fighter.side != FIGHT_LEFT || fighter.type != OBJECT_TYPE_PET || most == 0) continue;
    // Removing the old note first keeps one for each pet. A pet left with 30 of 100 is noted with
    // health 30 and wounds 70.
    std::erase_if(pets, [&](const WoundedPet& pet) { return pet.is(fighter.roleId, fighter.entry); });
    pets.push_back({fighter.entry, left, most - left, fighter.roleId});
  }
}

// The last event that tells of health decides: entering with 100 of 100 and then a hurt that
// leaves -20 gives 0 and 100.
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
