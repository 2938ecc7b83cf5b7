#pragma once

#include <vector>

#include "game/net/Pet.h"

void showMagicStone(const PetRecord& pet, std::vector<int32_t> levels);  // the stones that it bears; levels by room
