#include <fstream>
#include <iterator>

#include "engine/files/DataFolder.h"
#include "game/logic/pet/PetConfig.h"
#include "game/net/Pet.h"
#include "realm/Realm.h"

namespace realm {
namespace {

// The pets of an account.
struct Company {
  static constexpr auto NAME = "company";
  std::vector<PetRecord> pets;
  FIELDS(pets)
};

const std::map<int, PetTemplate>& petTemplates() {
  static const std::map<int, PetTemplate> pets = [] {
    std::ifstream file(engine::dataFolder() + "config/Pet/pets.csv", std::ios::binary);
    return readPets({std::istreambuf_iterator<char>(file), {}}, true);
  }();
  return pets;
}

const Welcome COMPANY([](Session& session) { session.send(G2C_PETS{session.part<Company>().pets}); });

const Beginning SAMPLE([](Account& account) {
  for (const auto& [entry, pet] : petTemplates()) {
    const int level = 12 + entry * 7 % 27;
    account.part<Company>().pets.push_back({entry, level, pet.Quality / 2, level * 40 + pet.Quality * 350});
  }
});

}  // namespace
}  // namespace realm
