#include "realm/fight/FairMatch.h"

#include <algorithm>
#include <cmath>

#include "realm/fight/OwnPets.h"
#include "realm/people/Heroes.h"
#include "realm/people/Strangers.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

// Whoever is to be a match for a hero has so many per cent of his strength. He brings no reserves, and pets that chance
// has put together: so the hero wins three of four battles in the league, whether he casts himself or not.
constexpr int MATCH = 99;
// And so many more for each further reserve of the hero. Between players, and against the lord of a dungeon, combined
// skills count as one.
constexpr int FOR_EACH = 4;
// In per cent of that, whoever comes to rob the hero's mine: he takes it in one night of ten. The hero may be away, and
// have left his best pets elsewhere.
constexpr int RAIDER = 78;
// Likewise whoever falls upon him in the world of chaos or in the temple of light, and whom he attacks there himself:
// he loses one of six of the first battles, and wins three of four of the others.
constexpr int ROBBER = 96, VICTIM = 102;

// A tournament's veterans, in per cent of the strongest heroes, and how much more or less some of them have: so a hero
// wins one of four to seven, alone and with a team. Version 1.7.2 has drawn others.
struct Share {
  int64_t usual, moreOrLess;
};
constexpr Share VETERAN{94, 20}, ALONE_BEFORE{100, 15}, TEAM_BEFORE{95, 15};

bool isPetOf(const BattleFighter& fighter, fightSide side) {
  return fighter.side == side && fighter.pos <= int(PET_COUNT);
}

struct Brought {
  int standing = 0, pets = 0;  // at most as many as there are places
  int reserves = 0;            // further ones
  int more = 0;                // what helps among players: those, and combined skills
};
// Combined skills count once, however many there are and however often they may be used: such a battle is over before
// they are worth more.
Brought broughtBy(const BattleRecord& record, fightSide side) {
  int standing = 0, reserves = 0;
  for (const BattleFighter& fighter : record.fighters)
    if (isPetOf(fighter, side)) ++(fighter.pos ? standing : reserves);
  const int pets = std::min(standing + reserves, int(PET_COUNT));
  const int further = standing + reserves - pets;
  return {standing, pets, further, further + !record.leader(side).assists.empty()};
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

int64_t rivalForce(int64_t force, int level) {
  constexpr double OF_A_LEVEL = 16.5;  // and so much the more, the higher it is
  constexpr int EVENLY = 50;           // until then
  const auto usual = int64_t(OF_A_LEVEL * level * std::max(level, EVENLY));
  return force - std::max<int64_t>(force - usual, 0) / 2;
}

// How strong a match is for a hero whose six pets are so strong.
int64_t matchFor(int64_t force, int level, int reserves) {
  return rivalForce(force, level) * (MATCH + FOR_EACH * reserves) / 100;
}

}  // namespace

int raiderForce(Session& hero, int pets) {
  const int reserves = std::max(0, pets - int(PET_COUNT));
  return int(matchFor(bestForce(hero), hero.part<Hero>().level, reserves) * RAIDER / 100);
}

FairMatch fairMatch(const BattleRecord& record) {
  constexpr int SHARE = 90;  // per cent
  const Brought own = broughtBy(record, FIGHT_LEFT);
  return {own.pets, record.left.power / std::max(own.standing, 1) * (SHARE + FOR_EACH * own.more) / 100};
}

void opposeInContest(BattleRecord& record, const Person& person, int percent) {
  constexpr int MANY = 3, FOR_EACH_LESS = 10;  // pets, per cent: whoever brings but one or two has chosen them well
  makeEven(record, FIGHT_LEFT);
  const BattleLeader& hero = record.left;
  const Brought own = broughtBy(record, FIGHT_LEFT);
  const int64_t ofSix = hero.power / std::max(own.standing, 1) * int64_t(PET_COUNT);
  const int64_t all = matchFor(ofSix, hero.level, own.reserves) * own.pets / int64_t(PET_COUNT);
  const int chosen = 100 + FOR_EACH_LESS * std::max(0, MANY - own.pets);
  Person opponent = person;  // he leaves at home whom the hero has nobody for
  std::erase(opponent.lineup, 0);
  opponent.lineup.resize(std::min(opponent.lineup.size(), size_t(std::max(own.pets, 1))));
  opponent.combateForce = int(all * chosen / 100 * percent / 100);  // some have fewer pets, but good ones
  lineUp(opponent, hero.formationLevel);
  musterPerson(record, FIGHT_RIGHT, opponent);
}

void lineUp(Person& person, int formationLevel) {
  if (!person.formation) person.formation = 1 + int(person.roleId % TWIN_LINES);
  person.formationLevel = formationLevel;
}

std::vector<int64_t> rivalsOf(Realm& realm, const std::vector<int64_t>& side) {
  std::vector<int64_t> rivals;
  for (const int64_t id : side) {
    const bool isPlayer = visitHero(
        realm, id, [&](Session& hero) { rivals.push_back(rivalForce(bestForce(hero), hero.part<Hero>().level)); });
    const auto resident = isPlayer ? std::nullopt : personOf(realm, id);
    if (resident) rivals.push_back(resident->combateForce);
  }
  return rivals;
}

void strengthen(std::vector<Person>& side, const std::vector<int64_t>& rivals, bool isOfNow) {
  const int64_t number = side.empty() ? 0 : side.front().roleId - FIRST_STRANGER;
  if (number < VETERANS) return;
  const Share share = isOfNow ? VETERAN : side.size() > 1 ? TEAM_BEFORE : ALONE_BEFORE;
  const int64_t percent = share.usual - share.moreOrLess + number / 3 % (2 * share.moreOrLess + 1);
  for (size_t i = 0; i < std::min(side.size(), rivals.size()); ++i)
    side[i].combateForce = int(rivals[i] * percent / 100);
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
  if (isPlayer(realm, one) || isPlayer(realm, two)) return oppose(record, other);
  opposeAsEquals(record, other);
  makeEven(record, FIGHT_LEFT, double(formOf(one, war)) / formOf(two, war));
}

void opposeWarrior(Realm& realm, BattleRecord& record, int64_t id, BattleQueueType queue) {
  if (isPlayer(realm, id)) return oppose(record, musterPlayer(realm, id, queue));
  if (const auto person = personOf(realm, id)) opposeInContest(record, *person);
}

void opposeAsMet(Realm& realm, BattleRecord& record, int64_t id, BattleQueueType queue, bool heroAttacks) {
  if (isPlayer(realm, id)) return opposeAsEquals(record, musterPlayer(realm, id, queue));
  if (const auto person = personOf(realm, id)) opposeInContest(record, *person, heroAttacks ? VICTIM : ROBBER);
}

}  // namespace realm
