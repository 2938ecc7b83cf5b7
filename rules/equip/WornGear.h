#pragma once

#include <optional>

#include "rules/PetSlots.h"
#include "rules/battle/Muster.h"
#include "rules/equip/EquipRules.h"

// What a pet wears, in the order of PET_SLOTS.
using WornPieces = std::array<std::optional<EquipPiece>, PET_SLOTS.size()>;

// Each piece with its gems, what some of them give together, and what their sets give.
void addWorn(const EquipRules& rules, const WornPieces& worn, GearValues& gear);
