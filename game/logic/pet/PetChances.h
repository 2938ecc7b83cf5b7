#pragma once

#include "game/net/Pet.h"

// In which ways a pet could grow right now: the hero has all that it takes.
struct PetChances {
  bool level = false, star = false, bond = false, awakening = false;
  bool any() const { return level || star || bond || awakening; }
};
int biscuitTeaches();                        // experience; never nothing, whatever its table says
bool canCall(int pet);                       // who is not there yet, by the souls in the bag
PetChances chancesOf(const PetRecord& pet);  // no star that would cost the fighters theirs

// Star stones serve nearly all pets, and the cheapest stars are those of pets that never fight.
bool takesFromFighters(const PetRecord& pet);

// Which of these ways a red dot tells of. It is for whoever fights in the campaign, or is of so good a kind that it
// should. What one pet takes is gone for the others, so each way to grow is told of one pet at a time.
PetChances adviceFor(const PetRecord& pet);
