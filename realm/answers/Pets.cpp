/*
 * Keeps a player's pets and raises them by a star for charms. The templates are read once and
 * shared; the records belong to the account, which begins with a sample computed from the
 * templates.
 */
#include <algorithm>

#include "realm/Bag.h"
#include "realm/Company.h"
#include "realm/Tables.h"

namespace realm {
namespace {

const Answer BREAK_THROUGH(+[](Session& session, const C2G_PET_BREAK_THROUGH& message) {
  PetRecord* pet = session.part<Company>().find(message.entry);
  const PetTemplate* config = valueAt(petTemplates(), message.entry);
  if (!pet || !config || pet->star >= MOST_STARS) return;
  // A pet with 2 stars pays the charms for star 3. They are taken before the record changes, so a
  // player who lacks them keeps his pet as it was.
  if (!takeOf(session, config->charm, charmsForStar(pet->star + 1))) return;
  ++pet->star;
  pet->combateForce = forceWithNextStar(pet->combateForce);
  sendPets(session);
  session.result(RESULT_PET_STAR, {config->Name, std::to_string(pet->star)});
});

const Welcome COMPANY(&sendPets);

const Beginning SAMPLE([](Account& account) {
  for (const auto& [entry, pet] : petTemplates()) {
    if (entry == 18011) continue;  // the sample's sprite has grown
    // Levels run from 12 to 38: entry 10 gives 12 + 70 % 27 = 28.
    const int level = 12 + entry * 7 % 27;
    account.part<Company>().pets.push_back(
        {entry, level, pet.Quality / 2, pet.Quality, level * 40 + pet.Quality * 350});
  }
});

}  // namespace

const std::map<int, PetTemplate>& petTemplates() {
  static const auto pets = rowsBy(&PetTemplate::entry, shippedRows<PetTemplate>("Pet/pets.csv"));
  return pets;
}

// The pointer leads into the vector, so it must not be kept while pets are added.
PetRecord* Company::find(int entry) {
  const auto found =
      std::find_if(pets.begin(), pets.end(), [entry](const PetRecord& pet) { return pet.entry == entry; });
  return found == pets.end() ? nullptr : &*found;
}

void sendPets(Session& session) { session.send(G2C_PETS{session.part<Company>().pets}); }

}  // namespace realm
