#include "realm/people/Strangers.h"

#include <algorithm>
#include <cmath>

#include "game/net/Campaign.h"
#include "realm/pet/Company.h"
#include "rules/Tables.h"

namespace realm {
namespace {

struct StrangerName {
  std::string first, last;
  Sex sex = SEX_NONE;  // of the first one
  FIELDS(first, last, sex)
};

int levelInArena(int rank) {
  constexpr double BEST = 40, LEAST = 12, FROM = 14, TO = 2000;
  return int(std::clamp(BEST - (BEST - LEAST) * std::log(rank / FROM) / std::log(TO / FROM), LEAST, BEST));
}

constexpr uint32_t LEAST = 15, LEVELS = 46;

}  // namespace

int anyNumberAround(int level, std::mt19937& dice) {
  return level < int(LEAST + LEVELS) ? int(dice() % ARENA_STRANGERS)
                                     : VETERANS + int(dice() % (LAST_VETERAN - VETERANS));
}

Person stranger(int number) {
  static const auto names = tableRows<StrangerName>("People/strangers.csv");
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
  const int grown = 61 + (own - int(LEAST)) * 40 / int(LEVELS);
  person.level = number >= VETERANS ? grown : number > ARENA_STRANGERS ? levelInArena(number - ARENA_STRANGERS) : own;
  person.VipLevel = dice() % 4 ? 0 : int(dice() % 8);
  person.isOnline = true;
  while (person.lineup.size() < PET_COUNT) {
    const PetTemplate& pet = anyPet(dice);
    if (!contains(person.lineup, pet.entry)) person.lineup.push_back(pet.entry);
  }
  person.body = person.lineup.front();
  person.combateForce = powerAt(person.level);
  return person;
}

}  // namespace realm
