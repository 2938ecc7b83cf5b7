/*
 * Answers what windows ask about a kind of pet from its tables, with a default for kinds they do
 * not know.
 */
#include "game/logic/pet/PetKind.h"

#include "game/logic/pet/PetSystem.h"
#include "rules/PetGrowth.h"
#include "rules/Tables.h"

const PetKind& petKind(int entry) {
  static const PetKind UNKNOWN;
  const PetKind* kind = findBy(tableRows<PetKind>("Pet/PetConfig.csv"), &PetKind::entry, entry);
  return kind ? *kind : UNKNOWN;
}

namespace {

struct SpecialPet {
  int entryId = 0;
  std::string pathToGet;
  FIELDS(entryId, pathToGet)
};

}  // namespace

std::string pathToPet(int entry) {
  std::string path = petKind(entry).path;
  // A row here overrides the path of the kind, and of several the last one counts.
  for (const SpecialPet& pet : tableRows<SpecialPet>("Pet/SpecialPetToCallConfig.csv"))
    if (pet.entryId == entry) path = pet.pathToGet;
  return path;
}

int petCalledBy(int soul) {
  // Pets without a soul hold 0 and must not match a soul of 0.
  for (const auto& [entry, pet] : PetSystem::getInstance().configs())
    if (const int own = careOf(entry).soul; own && own == soul) return entry;
  return 0;
}

// Quality counts from 1 and the plates from 0: quality 3 gives "02pinZhi_lan", or "pinZhi_lan" for
// a special pet.
std::string petNamePlate(int entry) {
  constexpr const char* PLATES[] = {"pinZhi_hui", "pinZhi_lv", "pinZhi_lan", "pinZhi_zi", "pinZhi_jin"};
  const PetTemplate* config = PetSystem::getInstance().config(entry);
  return (petKind(entry).special ? "" : "02") +
         std::string(engine::entryOr(PLATES, config ? config->Quality - 1 : 0, PLATES[0]));
}
