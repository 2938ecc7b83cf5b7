/*
 * Reads the text of a pet table into templates by entry; of rows with the same entry, the last
 * stays.
 */
#include "game/logic/pet/PetConfig.h"

#include "launch/framework/csv.h"

std::map<int, PetTemplate> readPets(const std::string& csv, bool translated) {
  std::map<int, PetTemplate> pets;
  for (PetTemplate& pet : rowsOf<PetTemplate>(parseCsv(csv, 2, true, translated))) {
    const int entry = pet.entry;
    pets[entry] = std::move(pet);
  }
  return pets;
}
