#include "realm/arena/Ladder.h"

#include <algorithm>
#include <cmath>

#include "realm/people/People.h"
#include "realm/pet/Company.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr size_t KNOWN = 14;  // players at the head of the ladder

struct StrangerName {
  std::string first, last;
  FIELDS(first, last)
};

const std::vector<const Person*>& champions() {
  static const auto strongest = [] {
    std::vector<const Person*> all;
    for (const auto& [id, person] : people()) all.push_back(&person);
    std::ranges::sort(all, std::greater(), [](const Person* person) { return person->combateForce; });
    all.resize(std::min(all.size(), KNOWN));
    return all;
  }();
  return strongest;
}

// Always the same one for a number. The further down, the weaker.
ArenaPlayer stranger(int number) {
  static const auto names = tableRows<StrangerName>("Arena/strangers.csv");
  constexpr double BEST = 40, LEAST = 12, RANKS = 2000;
  std::mt19937 dice{uint32_t(number)};
  const auto oneOf = [&](const auto& list) -> const auto& {
    return *std::next(list.begin(), long(dice() % list.size()));
  };
  const double far = std::log(double(number) / KNOWN) / std::log(RANKS / KNOWN);
  ArenaPlayer player{.name = oneOf(names).first + " " + oneOf(names).last,
                     .level = int32_t(std::max(LEAST, BEST - (BEST - LEAST) * far)),
                     .wins = int32_t(dice() % 300)};
  while (player.queue.size() < PET_COUNT) {
    const PetTemplate& pet = oneOf(petTemplates()).second;
    if (contains(player.queue, pet.entry)) continue;
    player.queue.push_back(pet.entry);
  }
  player.body = player.queue.front();
  player.force = player.level * (130 + 6 * player.level);  // as those who live here have it
  return player;
}

}  // namespace

int64_t Ladder::whoIsAt(int rank) const {
  if (const Place* place = findBy(places, &Place::rank, rank)) return place->who;
  return size_t(rank) <= champions().size() ? champions()[size_t(rank - 1)]->roleId : -rank;
}

void Ladder::put(int rank, int64_t who) {
  std::erase_if(places, [rank](const Place& place) { return place.rank == rank; });
  if (whoIsAt(rank) != who) places.push_back({rank, who});
}

ArenaPlayer Ladder::playerAt(int rank) const {
  const int64_t who = whoIsAt(rank);
  ArenaPlayer player;
  if (const ArenaPlayer* hero = findBy(heroes, &ArenaPlayer::id, who))
    player = *hero;
  else if (const Person* person = valueAt(people(), who))
    player = {.id = who,
              .name = person->roleName,
              .level = person->level,
              .wins = person->honour * 7 + person->level,
              .force = person->combateForce,
              .body = person->body,
              .queue = person->lineup};
  else
    player = stranger(int(-who));
  player.rank = rank;
  return player;
}

int Ladder::rankOf(int64_t hero) const {
  const Place* place = findBy(places, &Place::who, hero);
  return place ? place->rank : 0;
}

void Ladder::enter(ArenaPlayer hero) {
  if (!rankOf(hero.id)) put(++last, hero.id);
  std::erase_if(heroes, [&](const ArenaPlayer& other) { return other.id == hero.id; });
  heroes.push_back(std::move(hero));
}

void Ladder::change(int rank, int another) {
  const int64_t one = whoIsAt(rank), other = whoIsAt(another);
  put(rank, other);
  put(another, one);
}

}  // namespace realm
