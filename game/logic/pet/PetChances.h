#pragma once

#include "game/net/Pet.h"

// In which ways a pet could grow right now: the hero has all that it takes.
struct PetChances {
  bool level = false, star = false, bond = false, awakening = false;
  bool any() const { return level || star || bond || awakening; }
};
PetChances chancesOf(const PetRecord& pet);
