#include "realm/fight/FairMatch.h"

#include <algorithm>
#include <cmath>

#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"

namespace realm {
namespace {

constexpr int FOR_EACH = 4;  // per cent, for each further reserve, and for combined skills

bool isPetOf(const BattleFighter& fighter, fightSide side) {
  return fighter.side == side && fighter.pos <= int(PET_COUNT);
}

struct Brought {
  int standing = 0, pets = 0;  // at most as many as there are places
  int more = 0;                // what else there is: further reserves, and combined skills
};
// Combined skills count once, however many there are and however often they may be used: such a battle is over before
// they are worth more.
Brought broughtBy(const BattleRecord& record, fightSide side) {
  int standing = 0, reserves = 0;
  for (const BattleFighter& fighter : record.fighters)
    if (isPetOf(fighter, side)) ++(fighter.pos ? standing : reserves);
  const int pets = std::min(standing + reserves, int(PET_COUNT));
  const int further = standing + reserves - pets;
  return {standing, pets, further + !record.leader(side).assists.empty()};
}

// Each pet of that side fights as strongly as those who stand there do on average, all of them that many `times`. So
// one strong pet among weak ones is no better than six alike.
void makeEven(BattleRecord& record, fightSide side, double times = 1) {
  const auto worth = [](const BattleFighter& pet) { return std::sqrt(std::max(1.0, double(pet.attack) * pet.health)); };
  double all = 0;
  int standing = 0;
  for (const BattleFighter& fighter : record.fighters)
    if (isPetOf(fighter, side) && fighter.pos) all += worth(fighter), ++standing;
  for (BattleFighter& fighter : record.fighters) {
    if (!standing || !isPetOf(fighter, side)) continue;
    const double share = all / standing / worth(fighter) * times;
    for (int32_t* power : {&fighter.attack, &fighter.defence, &fighter.health})
      *power = int32_t(std::ceil(*power * share));
  }
}

}  // namespace

// Those who live here have formations, and pets that are equally strong. So theirs are a little weaker than the hero's,
// and a player wins two of three battles. Further reserves and combined skills are an advantage, but decide nothing by
// themselves.
FairMatch fairMatch(const BattleRecord& record) {
  constexpr int SHARE = 90;  // per cent
  const Brought own = broughtBy(record, FIGHT_LEFT);
  return {own.pets, record.left.power / std::max(own.standing, 1) * (SHARE + FOR_EACH * own.more) / 100};
}

void opposeFairly(BattleRecord& record, const Person& person) {
  constexpr int MANY = 3, FOR_EACH_LESS = 10;  // pets, per cent: whoever brings but one or two has chosen them well
  makeEven(record, FIGHT_LEFT);
  const FairMatch fair = fairMatch(record);
  const int percent = 100 + FOR_EACH_LESS * std::max(0, MANY - fair.pets);
  Person opponent = person;
  std::erase(opponent.lineup, 0);
  opponent.lineup.resize(std::min(opponent.lineup.size(), size_t(fair.pets)));
  const int own = person.combateForce / std::max(int(opponent.lineup.size()), 1);
  musterPerson(record, FIGHT_RIGHT, opponent, person.level, std::min(own, fair.force * percent / 100));
}

void opposeAsEquals(BattleRecord& record, const BattleRecord& other) {
  oppose(record, other);
  const auto strength = [&record](fightSide side) {  // of each pet
    const Brought own = broughtBy(record, side);
    return double(record.leader(side).power) / std::max(own.standing, 1) * (100 + FOR_EACH * own.more);
  };
  const double left = strength(FIGHT_LEFT), right = strength(FIGHT_RIGHT), weaker = std::min(left, right);
  if (weaker <= 0) return;
  makeEven(record, FIGHT_LEFT, weaker / left);
  makeEven(record, FIGHT_RIGHT, weaker / right);
}

int formOf(int64_t person, int64_t war) {
  constexpr int MOST = 40;
  std::minstd_rand dice(uint32_t(person * 7919 + war));
  dice.discard(1);
  return 100 - MOST + int(dice() % (2 * MOST + 1));
}

void opposeInWar(Realm& realm, BattleRecord& record, const BattleRecord& other, int64_t war) {
  const int64_t one = record.left.roleId, two = other.left.roleId;
  if (!accountOf(realm, one).empty() || !accountOf(realm, two).empty()) return oppose(record, other);
  opposeAsEquals(record, other);
  makeEven(record, FIGHT_LEFT, double(formOf(one, war)) / formOf(two, war));
}

void opposeAsMet(Realm& realm, BattleRecord& record, int64_t id, BattleQueueType queue) {
  if (!accountOf(realm, id).empty()) return opposeAsEquals(record, musterPlayer(realm, id, queue));
  if (const auto person = personOf(realm, id)) opposeFairly(record, *person);
}

}  // namespace realm
