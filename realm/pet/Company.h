#pragma once

#include <map>

#include "game/net/Pet.h"
#include "realm/Realm.h"
#include "rules/PetConfig.h"

namespace realm {

// The pets of an account.
struct Company {
  static constexpr auto NAME = "company";
  std::vector<PetRecord> pets;  // here PetRecord::combateForce is the bare pet's: the player sees strengthOf
  FIELDS(pets)

  PetRecord* find(int entry);  // nothing when the hero has no such pet
  int32_t strengthOf(const std::vector<int32_t>& lineup);
};

// As strong as a pet of an account fights: with its gear, and with all that others give it.
constexpr int32_t strengthOf(const PetRecord& pet) { return pet.combateForce + pet.ofGear; }

const std::map<int, PetTemplate>& petTemplates();
const std::vector<PetTemplate>& usualPets();  // those that players meet all year
inline const PetTemplate& anyPet(std::mt19937& dice) { return usualPets()[dice() % usualPets().size()]; }
PetRecord newPet(const PetTemplate& pet, int level);
void join(Session& session, const PetTemplate& pet, int level = 1);    // a hero who has such a pet gets its charm
bool takeIn(Session& session, const PetTemplate& pet, int level = 1);  // without a word; false: he got its charm
void grow(PetRecord& pet, int experience, int heroLevel);              // no pet rises above its hero
bool teachHero(Session& session, int experience);  // pets that have learnt all they could rise with him: true
void sendPets(Session& session);                   // everything, with the strength that gear and others add
void sendStrongerPets(Session& session);           // the same, when any strength has changed

}  // namespace realm
