/*
 * Turns a hero's chosen lineup into the left side of a new battle record, and picks his strongest
 * pets where a measure of him is needed. The record gets its seed here, and its type is a default
 * that musterHero overwrites. Nobody commands it until command is called on it.
 */
#include "realm/fight/OwnPets.h"

#include <algorithm>

#include "realm/combinedSkill/CombinedSkills.h"
#include "realm/formation/Formations.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "rules/battle/Muster.h"

namespace realm {

BattleRecord musterPets(Session& session, const Lineups::Mode& mode) {
  const Hero& hero = session.part<Hero>();
  const FormationState formation = formationInUse(session);
  BattleRecord record{.type = FIGHT_TYPE_PK,
                      .seed = uint32_t(session.realm.random()),
                      .left = {.roleId = heroId(session),
                               .name = hero.name,
                               .body = hero.model,
                               .level = hero.level,
                               .formation = formation.type,
                               .formationLevel = formation.level,
                               .assists = assistsOf(session, mode)}};
  // An entry without a pet or without a fighter is passed over, and its place stays empty.
  // Reserves come in at place 0 and add nothing to the leader's power, which counts the placed
  // pets alone.
  const auto bring = [&](int entry, int pos) {
    const PetRecord* pet = session.part<Company>().find(entry);
    if (!pet) return;
    auto fighter = fighterOf(session, *pet);
    if (!fighter) return;
    fighter->roleId = record.left.roleId;
    if (pos) record.left.power += powerOf(session, *pet);
    place(record, FIGHT_LEFT, pos, *fighter);
  };
  for (size_t i = 0; i < mode.pets.size() && i < PET_COUNT; ++i) bring(mode.pets[i], int(i) + 1);
  for (const int32_t reserve : mode.reserves) bring(reserve, 0);
  return record;
}

std::vector<int32_t> strongestOf(Company& company) {
  // A copy is sorted, so the company keeps its order; pets of equal strength stay in that order
  // too.
  std::vector<PetRecord> pets = company.pets;
  std::ranges::stable_sort(pets, std::greater(), [](const PetRecord& pet) { return strengthOf(pet); });
  // Also fills up a short list: with fewer pets than PET_COUNT, default records take the remaining
  // places, so the lineup has the same length for everybody.
  pets.resize(PET_COUNT);
  std::vector<int32_t> entries;
  for (const PetRecord& pet : pets) entries.push_back(pet.entry);
  return entries;
}

int bestForce(Session& session) {
  Company& company = session.part<Company>();
  return company.strengthOf(strongestOf(company));
}

}  // namespace realm
