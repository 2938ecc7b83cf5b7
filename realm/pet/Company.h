#pragma once

#include <map>

#include "game/net/Pet.h"
#include "realm/Realm.h"
#include "rules/PetConfig.h"

namespace realm {

// The pets of an account.
struct Company {
  static constexpr auto NAME = "company";
  std::vector<PetRecord> pets;
  FIELDS(pets)

  PetRecord* find(int entry);  // nothing when the hero has no such pet
};

const std::map<int, PetTemplate>& petTemplates();
PetRecord newPet(const PetTemplate& pet, int level);
void join(Session& session, const PetTemplate& pet, int level = 1);  // the hero, who is told
void grow(PetRecord& pet, int experience, int heroLevel);  // no pet rises above its hero
void sendPets(Session& session);                           // everything

}  // namespace realm
