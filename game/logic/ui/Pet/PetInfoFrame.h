#pragma once

#include "game/net/Pet.h"

// Anybody's pet; the levels are those of its magic stones, by room.
void showPetInfoFrame(const PetRecord& pet, std::vector<int32_t> stoneLevels);
