#include "realm/arena/Ladder.h"

#include <algorithm>

#include "realm/people/Strangers.h"

namespace realm {
namespace {

constexpr size_t KNOWN = 14;  // players at the head of the ladder

const std::vector<const Person*>& champions() {
  static const auto strongest = [] {
    std::vector<const Person*> all;
    for (const auto& [id, person] : residentsAtFirst()) all.push_back(&person);
    std::ranges::sort(all, std::greater(), [](const Person* person) { return person->combateForce; });
    all.resize(std::min(all.size(), KNOWN));
    return all;
  }();
  return strongest;
}

ArenaPlayer strangerAt(int rank) {
  const Person person = stranger(ARENA_STRANGERS + rank);
  return {.id = person.roleId,
          .name = person.roleName,
          .level = person.level,
          .wins = int32_t(std::mt19937{uint32_t(rank)}() % 300),
          .force = person.combateForce,
          .body = person.body,
          .queue = person.lineup};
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

ArenaPlayer Ladder::playerAt(Realm& realm, int rank) const {
  const int64_t who = whoIsAt(rank);
  ArenaPlayer player;
  if (const ArenaPlayer* hero = findBy(heroes, &ArenaPlayer::id, who))
    player = *hero;
  else if (const Person* person = valueAt(residents(realm), who))
    player = {.id = who,
              .name = person->roleName,
              .level = person->level,
              .wins = person->honour * 7 + person->level,
              .force = person->combateForce,
              .body = person->body,
              .queue = person->lineup};
  else
    player = strangerAt(int(-who));
  player.rank = rank;
  return player;
}

int Ladder::rankOf(int64_t player) const {
  const int64_t who = isStranger(player) ? ARENA_STRANGERS + FIRST_STRANGER - player : player;
  if (const Place* place = findBy(places, &Place::who, who)) return place->rank;
  if (who < 0) return int(-who);  // where he began, as the others do
  const auto champion = std::ranges::find(champions(), player, &Person::roleId);
  return champion == champions().end() ? 0 : int(champion - champions().begin()) + 1;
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
