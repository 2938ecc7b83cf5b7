// What a hero begins with: enough for the first stages, which bring the rest.

#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

constexpr int STARTERS[] = {102, 106, 112, 118};
constexpr int SWORD = 1001;

const Beginning COMPANY(+[](Company& company) {
  for (const int entry : STARTERS) company.pets.push_back(newPet(petTemplates().at(entry), 1));
});

const Beginning LINEUP(+[](Lineups& lineups) {
  lineups.of(BattleQueueType::Campaign).pets.assign(std::begin(STARTERS), std::end(STARTERS));
});

const Beginning BAG(+[](Bag& bag) {
  bag.earn(DIAMONDS, 50);
  bag.earn(COINS, 1000);
  bag.earn(STAMINA, 100);
  bag.put(SWORD, 1);
  bag.put(STAMINA_POTION, 2);
});

// Who came when every hero was in the legion stays there.
const Beginning LEGION(
    +[](Hero& hero) {
      if (!hero.name.empty()) hero.faction = FIRST_LEGION;
    },
    "legion");

}  // namespace
}  // namespace realm
