/*
 * Holds what happens to the pets of an account: they join, grow with their hero and are shown to
 * the player. The stored force is that of the bare pet; shown() works out what gear and others add
 * and gives copies with the sum. The list sent last is kept per session, so that a later call can
 * tell whether any strength has changed.
 */
#include "realm/pet/Company.h"

#include <algorithm>

#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "rules/Festival.h"
#include "rules/Growth.h"
#include "rules/Tables.h"

namespace realm {
namespace {

const Welcome COMPANY(&sendPets);

// The pets as the player sees them, and as he has seen them last.
struct Shown {
  explicit Shown(Session&) {}
  std::vector<PetRecord> pets;
};
std::vector<PetRecord> shown(Session& session) {
  std::vector<PetRecord>& own = session.part<Company>().pets;
  // Written into the account's own pets, as strengthOf relies on it later. It is the full power
  // less the bare force, so 1500 with 1200 bare leaves 300.
  for (PetRecord& pet : own) pet.ofGear = powerOf(session, pet) - pet.combateForce;
  std::vector<PetRecord> pets = own;
  // Only the copies get the sum: in the stored pets it would be taken for bare force and counted
  // again next time.
  for (PetRecord& pet : pets) pet.combateForce = strengthOf(pet);
  return pets;
}

}  // namespace

const std::map<int, PetTemplate>& petTemplates() {
  static const auto pets = rowsBy(&PetTemplate::entry, tableRows<PetTemplate>("Pet/PetConfig.csv"));
  return pets;
}

const std::vector<PetTemplate>& usualPets() {
  static const auto usual = [] {
    std::vector<PetTemplate> pets;
    for (const auto& [entry, pet] : petTemplates())
      if (entry != opHalloween::pet) pets.push_back(pet);
    return pets;
  }();
  return usual;
}

PetRecord newPet(const PetTemplate& pet, int level) {
  return {pet.entry, level, 0, pet.Quality, petForceOf(level, pet.Quality), {Active, UnActive, UnActive, UnActive}};
}

// A level adds its share, as stars, bonds and awakenings do: so it does not matter which of them comes first.
void grow(PetRecord& pet, int experience, int heroLevel) {
  // Taken before the level changes, as the force grows by the ratio of the two. A pet of 1000
  // whose level gives 500 has 1200 once its level gives 600, so what it gained elsewhere grows
  // along.
  const int before = petForceOf(pet.level, pet.quality);
  pet.experience += experience;
  while (pet.level < std::min(heroLevel, TOP_LEVEL) && pet.experience >= petExpOf(pet.level, pet.quality))
    pet.experience -= petExpOf(pet.level++, pet.quality);
  // A pet held back by its hero's level keeps at most one full level's worth, and the rest is
  // lost. That is enough to rise as soon as the hero does.
  pet.experience = std::min(pet.experience, petExpOf(pet.level, pet.quality));
  // Multiplied in 64 bits, as the product of two forces can be too large for 32.
  pet.combateForce = int32_t(int64_t(pet.combateForce) * petForceOf(pet.level, pet.quality) / before);
}

bool teachHero(Session& session, int experience) {
  Hero& hero = session.part<Hero>();
  grow(hero, experience);
  bool isAnyHigher = false;
  for (PetRecord& pet : session.part<Company>().pets) {
    const int before = pet.level;
    // No new experience: this only lets pets use what they had saved, so the hero has to grow
    // first.
    grow(pet, 0, hero.level);
    isAnyHigher |= pet.level > before;
  }
  return isAnyHigher;
}

PetRecord* Company::find(int entry) { return findBy(pets, &PetRecord::entry, entry); }

int32_t Company::strengthOf(const std::vector<int32_t>& lineup) {
  int32_t sum = 0;
  // Entries that the hero has no pet for add nothing.
  for (const int32_t entry : lineup)
    if (const PetRecord* pet = find(entry)) sum += realm::strengthOf(*pet);
  return sum;
}

void join(Session& session, const PetTemplate& pet, int level) {
  Company& company = session.part<Company>();
  const std::vector<std::string> name{std::to_string(pet.entry)};
  if (company.find(pet.entry)) {
    session.result(RESULT_PET_SOUL, name);
    return gain(session, pet.charm, 1);
  }
  company.pets.push_back(newPet(pet, level));
  session.result(RESULT_PET_JOINS, name);
  sendPets(session);
}

// Neither tells the player of the pet nor sends the list, so a caller who wants it seen has to
// call sendPets.
bool takeIn(Session& session, const PetTemplate& pet, int level) {
  Company& company = session.part<Company>();
  const bool isNew = !company.find(pet.entry);
  if (isNew)
    company.pets.push_back(newPet(pet, level));
  else
    keep(session, {{pet.charm}});
  return isNew;
}

void sendPets(Session& session) {
  // Kept before it is sent, as sendStrongerPets compares with this list.
  std::vector<PetRecord>& pets = session.kept<Shown>().pets = shown(session);
  for (PetRecord& pet : pets) {
    // Tries out on a copy what PER_FORCE more bare force would do. If the power goes from 1500 to
    // 1620, perForce is 120, with all that gear and others add to it.
    PetRecord grown = *session.part<Company>().find(pet.entry);
    grown.combateForce += PetRecord::PER_FORCE;
    pet.perForce = powerOf(session, grown) - pet.combateForce;
  }
  session.send(G2C_PETS{pets});
}

void sendStrongerPets(Session& session) {
  const std::vector<PetRecord> now = shown(session);
  // Lists of different length are unequal too, so a pet that came without a word is also sent
  // here.
  if (!std::ranges::equal(now, session.kept<Shown>().pets, {}, &PetRecord::combateForce, &PetRecord::combateForce))
    sendPets(session);
}

}  // namespace realm
