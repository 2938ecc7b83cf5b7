#pragma once

#include "game/net/Pet.h"
#include "game/net/Strength.h"
#include "realm/people/People.h"

namespace realm {

// What makes the players strong who live here: it follows from their level, and each has ways of his own.
RoleStrength ratingOf(const Person& person);
std::vector<ItemRecord> petGearOf(const Person& person);
std::vector<PetRecord> petsOf(const Person& person);

RoleStrength heroStrength(Session& session);

}  // namespace realm
