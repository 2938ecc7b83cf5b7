/*
 * Makes up strangers from nothing but their number, which seeds the dice, so the same number gives
 * the same person without being stored. The range of the number decides how level and force are
 * found: ordinary ones, those of the arena by their rank, and veterans.
 */
#include "realm/people/Strangers.h"

#include <algorithm>
#include <cmath>

#include "game/net/Campaign.h"
#include "realm/pet/Company.h"
#include "rules/Growth.h"
#include "rules/Tables.h"

namespace realm {
namespace {

struct StrangerName {
  std::string first, last;
  Sex sex = SEX_NONE;  // of the first name
  FIELDS(first, last, sex)
};

int levelInArena(int rank) {
  constexpr double LEAST = 12, RANKS = 2000;
  // Falls with the logarithm of the rank: rank 1 has TOP_LEVEL, rank 45 is about half way down,
  // and from rank 2000 on it stays at 12. The rank must be at least 1.
  return int(std::max(TOP_LEVEL - (TOP_LEVEL - LEAST) * std::log(rank) / std::log(RANKS), LEAST));
}

// As much as heroes of that level have: one a little more, another less. The first ten have still more, or the best
// heroes would have nobody above them after two months. Six pets share it without a rest.
int forceInArena(int rank, int level, std::mt19937& dice) {
  constexpr double OF_HEROES = 2.4, MORE_OR_LESS = 0.1, STEPS = 1000, HEAD = 10, STEEPNESS = 0.2;
  const double luck = 1 - MORE_OR_LESS + 2 * MORE_OR_LESS * double(dice() % unsigned(STEPS)) / STEPS;
  // Luck runs from 0.9 to just under 1.1. The last factor is about 1.58 for rank 1 and 1 from rank
  // 10 on.
  const int force = int(powerAt(level) * OF_HEROES * luck * std::pow(std::max(HEAD / rank, 1.0), STEEPNESS));
  return force - force % int(PET_COUNT);
}

constexpr uint32_t LEAST = 15, LEVELS = 46;

}  // namespace

int anyNumberAround(int level, std::mt19937& dice) {
  // Ordinary strangers end at level 60, so from 61 on the number is drawn among the veterans.
  return level < int(LEAST + LEVELS) ? int(dice() % ARENA_STRANGERS)
                                     : VETERANS + int(dice() % (LAST_VETERAN - VETERANS));
}

Person stranger(int number) {
  static const auto names = tableRows<StrangerName>("People/strangers.csv");
  // Each draw below shifts all that follow: a new one, or another order, would turn every stranger
  // into somebody else.
  std::mt19937 dice{uint32_t(number)};
  const auto oneOf = [&](const auto& list) -> const auto& {
    return *std::next(list.begin(), long(dice() % list.size()));
  };
  Person person;
  person.roleId = FIRST_STRANGER + number;
  const StrangerName& called = oneOf(names);
  person.roleName = called.first + " " + oneOf(names).last;
  person.sexId = called.sex;
  const int own = int(LEAST + dice() % LEVELS);
  // Stretches 15 to 60 over the higher levels: 15 becomes 61, and 60 becomes 61 + 45 * 40 / 46 =
  // 100.
  const int grown = 61 + (own - int(LEAST)) * 40 / int(LEVELS);
  const bool isOfArena = number > ARENA_STRANGERS && number < VETERANS;
  const int rank = number - ARENA_STRANGERS;
  person.level = number >= VETERANS ? grown : isOfArena ? levelInArena(rank) : own;
  person.VipLevel = dice() % 4 ? 0 : int(dice() % 8);
  person.isOnline = true;
  // Draws again on a duplicate, so it ends only if there are at least PET_COUNT usual pets.
  while (person.lineup.size() < PET_COUNT) {
    const PetTemplate& pet = anyPet(dice);
    if (!contains(person.lineup, pet.entry)) person.lineup.push_back(pet.entry);
  }
  person.body = person.lineup.front();
  person.combateForce = isOfArena ? forceInArena(rank, person.level, dice) : powerAt(person.level);
  return person;
}

}  // namespace realm
