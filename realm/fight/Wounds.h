#pragma once

#include "game/net/PetHealth.h"
#include "rules/battle/Record.h"

namespace realm {

// A pet that keeps its wounds from one battle to the next.
struct WoundedPet {
  int32_t entry = 0, health = 0, wounds = 0;  // no health: it has fallen
  int64_t roleId = 0;                         // whose it is; 0: of the only hero there
  FIELDS(entry, health, wounds, roleId)
  bool is(int64_t hero, int32_t pet) const { return entry == pet && (roleId == hero || !roleId); }
  PetHealth told() const { return {entry, health, health + wounds}; }
};
using Wounds = std::vector<WoundedPet>;

bool hasFallen(const Wounds& pets, int64_t hero, int32_t pet);

void bringWounds(BattleRecord& begun, const Wounds& pets);  // to the left side; the fallen stay away
void noteWounds(Wounds& pets, const BattleRecord& record);
// What a fighter had in the end, and the most that he could have.
std::pair<int, int> healthAfter(const BattleRecord& record, int combatId);

}  // namespace realm
