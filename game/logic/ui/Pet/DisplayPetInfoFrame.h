#pragma once

#include "game/net/Pet.h"

// A pet that may not be the hero's: what it is, and how it can be won. One of level 0 is only a kind of pet.
void showDisplayPetInfoFrame(const PetRecord& pet);
inline void showKindOfPet(int entry) { showDisplayPetInfoFrame({.entry = entry, .level = 0}); }
