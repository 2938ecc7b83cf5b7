#pragma once

#include <vector>

#include "game/net/ItemRecord.h"
#include "game/net/Pet.h"

// Another player's pets with what they wear, this one first, beside the hero's.
void showPlayerPetForceEvaluateFrame(const std::vector<PetRecord>& pets, const std::vector<ItemRecord>& gear,
                                     int petEntry);
