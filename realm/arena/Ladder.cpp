/*
 * Keeps the arena's order as a fixed start plus exceptions. Who holds a rank is looked up in
 * places, then among the champions, and else it is the stranger of that rank, written as the rank
 * below zero. put stores a place only where it differs from that start, and change swaps two ranks
 * through it. A new day or a departed hero drops the places of strangers and residents, so the
 * start shows through again wherever no hero stands.
 */
#include "realm/arena/Ladder.h"

#include <algorithm>

#include "realm/people/Strangers.h"

namespace realm {
namespace {

// The strongest players that live here, by the ranks where they begin: above the first stranger who is no stronger.
const std::map<int, int64_t>& champions() {
  static const auto ranks = [] {
    constexpr size_t KNOWN = 14;
    std::vector<const Person*> all;
    for (const auto& [id, person] : residentsAtFirst()) all.push_back(&person);
    std::ranges::sort(all, std::greater(), [](const Person* person) { return person->combateForce; });
    all.resize(std::min(all.size(), KNOWN));
    std::map<int, int64_t> ranks;
    int rank = 0;
    for (const Person* person : all) {
      // The rank moves on at least once for each, so no two champions share one. With strangers of
      // 900, 800 and 700 at the top, champions of 850 and 820 get ranks 2 and 3.
      do ++rank;
      while (stranger(ARENA_STRANGERS + rank).combateForce > person->combateForce);
      ranks[rank] = person->roleId;
    }
    return ranks;
  }();
  return ranks;
}

ArenaPlayer strangerAt(int rank) {
  const Person person = stranger(ARENA_STRANGERS + rank);
  // Seeded by the rank, the wins are the same at each look.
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
  const int64_t* champion = valueAt(champions(), rank);
  return champion ? *champion : -rank;
}

void Ladder::put(int rank, int64_t who) {
  // The old entry has to go first, for whoIsAt would read it instead of the start.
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
  // places knows a stranger by his rank below zero: FIRST_STRANGER + ARENA_STRANGERS + 7 becomes
  // -7.
  const int64_t who = isStranger(player) ? ARENA_STRANGERS + FIRST_STRANGER - player : player;
  if (const Place* place = findBy(places, &Place::who, who)) return place->rank;
  const auto champion = std::ranges::find(champions(), who, &std::pair<const int, int64_t>::second);
  const int first = who < 0 ? int(-who) : champion == champions().end() ? 0 : champion->first;
  // Whoever has no place of his own holds his first rank only while nobody else does. A stranger
  // whose rank went to a champion or a hero gets 0.
  return first && whoIsAt(first) == who ? first : 0;
}

void Ladder::enter(ArenaPlayer hero) {
  if (!rankOf(hero.id)) put(++last, hero.id);
  std::erase_if(heroes, [&](const ArenaPlayer& other) { return other.id == hero.id; });
  heroes.push_back(std::move(hero));
}

void Ladder::change(int rank, int another) {
  // Both are read before the first put, which already changes who is at rank.
  const int64_t one = whoIsAt(rank), other = whoIsAt(another);
  put(rank, other);
  put(another, one);
}

void Ladder::sendBack() {
  std::erase_if(places, [](const Place& place) { return place.who < 0 || isResident(place.who); });
}
void Ladder::beginDay(const Realm& realm) {
  if (realm.isNewDay(day)) sendBack();
}

// Whoever began at his rank may stand elsewhere today, and nobody stands at two.
void Ladder::letGo(const LetsGo::IsGone& isGone) {
  if (!std::erase_if(heroes, [&](const ArenaPlayer& hero) { return isGone(hero.id); })) return;
  sendBack();
  std::erase_if(places, [&](const Place& place) { return isGone(place.who); });
}
static const LetsGo RANKED(+[](Ladder& ladder, const LetsGo::IsGone& isGone) { ladder.letGo(isGone); });

}  // namespace realm
