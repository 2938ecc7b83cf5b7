// Pets eat, and grow by it.

#include "rules/PetGrowth.h"

#include <algorithm>

#include "realm/aims/Deeds.h"
#include "realm/item/Bag.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "rules/Growth.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// A pet eats no more than it can still learn from.
const Answer FEED(+[](Session& session, const C2G_PET_FEED& message) {
  PetRecord* pet = session.part<Company>().find(message.entry);
  if (!pet || message.biscuits <= 0) return;
  const int64_t each = itemTemplates().at(PET_BISCUIT).effects[0].whole();
  const int64_t left = petExpLeft(pet->level, pet->quality, pet->experience, session.part<Hero>().level);
  if (left <= 0) return session.result(RESULT_PET_FULL);
  const int eaten = int(std::min<int64_t>(message.biscuits, (left + each - 1) / each));
  if (!takeOf(session, PET_BISCUIT, eaten)) return;
  tell(session, Deed::Feeding);
  const int before = pet->level;
  grow(*pet, int(eaten * each), session.part<Hero>().level);
  sendPets(session);
  if (pet->level > before) session.result(RESULT_PET_LEVEL, {std::to_string(pet->entry), std::to_string(pet->level)});
});

void openStoneSlots(PetRecord& pet) {
  for (const PetLinkAwake& bond : tableRows<PetLinkAwake>("Pet/PetLinkAwakeConfig.csv")) {
    const auto slot = size_t(bond.magicStone - FIRST_MAGIC_STONE);
    if (bond.entry != pet.entry || bond.level > pet.linkageLevel || slot >= pet.magicStoneActiveList.size()) continue;
    pet.magicStoneActiveList[slot] = std::max<int32_t>(pet.magicStoneActiveList[slot], Active);
  }
}

const Answer RAISE(+[](Session& session, const C2G_PET_RAISE& message) {
  PetRecord* pet = session.part<Company>().find(message.entry);
  if (!pet || (message.what != PetGrowth::Bond && message.what != PetGrowth::Awakening)) return;
  int32_t& level = message.what == PetGrowth::Bond ? pet->linkageLevel : pet->activeLevel;
  const auto step = nextGrowth(message.what, pet->entry, level);
  if (!step || !pay(session, {.materials = step->price})) return;
  ++level;
  pet->combateForce += step->gainOf(pet->combateForce);
  openStoneSlots(*pet);
  sendPets(session);
  session.result(message.what == PetGrowth::Bond ? RESULT_PET_BOND : RESULT_PET_AWAKE,
                 {std::to_string(pet->entry), std::to_string(level)});
});

// Levels once added the same to every pet, so whatever was woken early counted for little later. Such a pet gets what
// it would have if it had been woken last. The sample hero's pets stay as they are.
constexpr auto WOKEN_EARLY = "petsWokenEarly";
const Beginning MADE_GOOD(
    +[](Company& company) {
      for (PetRecord& pet : company.pets) {
        int force = petForceOf(pet.level, pet.quality);
        for (int star = 0; star < pet.star; ++star) force = forceWithNextStar(force);
        for (const auto& [what, reached] :
             {std::pair(PetGrowth::Bond, pet.linkageLevel), std::pair(PetGrowth::Awakening, pet.activeLevel)})
          for (int level = 0; level < reached; ++level)
            if (const auto step = nextGrowth(what, pet.entry, level)) force += step->gainOf(force);
        pet.combateForce = std::max(pet.combateForce, force);
      }
    },
    WOKEN_EARLY);
const Sample AS_THEY_WERE(+[](Company&) {}, WOKEN_EARLY);

// Some food to begin with. The sample hero has his own.
constexpr auto FOOD = "petFood";
const Beginning FIRST_FOOD(
    +[](Bag& bag) {
      constexpr int HONEY_CAKE = 40351;
      bag.put(PET_BISCUIT, 3);
      bag.put(HONEY_CAKE, 3);
    },
    FOOD);
const Sample NO_MORE_FOOD(+[](Bag&) {}, FOOD);

}  // namespace
}  // namespace realm
