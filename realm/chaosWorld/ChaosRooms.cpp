/*
 * Keeps the rooms of the world of chaos and lets time pass in them when somebody looks.
 * chaosRoom() finds or makes a room and calls live(), which plays the time since the last visit in
 * steps of ten seconds; step() moves the dwellers and leaders on. A leader's bossAt or hardAt is
 * both the time when he comes and the mark by which isBeatenBy() knows which of his visits a
 * victory belongs to.
 */
#include "realm/chaosWorld/ChaosRooms.h"

#include <algorithm>

#include "game/net/Map.h"
#include "realm/Corrected.h"
#include "realm/Pause.h"

namespace realm {
namespace {

constexpr int STEP = 10, STEPS_MISSED = 60, ROOMS = 3, CROWDS[] = {10, 7, 4};  // seconds; people by room
constexpr int ONLY_CROWD = 5;  // where a hero has no other room to go to, he finds one that is worth his while
constexpr int BOSS_REST = 1800, HARD_REST = 600;
constexpr int PATIENCE = 1200;  // so long a leader of the robbers waits, then somebody else beats him
constexpr int MOST_CARRIED = 40, FIGHT = 20, PEACE = 300;

struct Rooms {
  static constexpr auto NAME = "chaosRooms";
  std::vector<ChaosRoom> rooms;
  FIELDS(rooms)
};

// The limits are the longest waits that the code below sets from now, so they must follow when
// those change. PEACE has a twin in ChaosPlayers.cpp, which sets safeUntil too.
const Corrected RESTS(+[](Rooms& all, int64_t now) {
  for (ChaosRoom& room : all.rooms) {
    noLater(room.lived, now);
    noLater(room.bossAt, now + (room.area == KILL_BOSS_BROKEN_AREA ? GREAT_BOSS_EVERY : BOSS_REST));
    noLater(room.hardAt, now + HARD_REST);
    for (ChaosDweller& dweller : room.dwellers) {
      noLater(dweller.busyUntil, now + FIGHT);
      noLater(dweller.safeUntil, now + PEACE);
    }
  }
});

// A stranger of the levels that come to that area.
int64_t newcomer(const RobberConfig& area, std::mt19937& dice) {
  constexpr int TRIES = 60, VETERANS_FROM = 61;
  for (int i = 0; i < TRIES; ++i) {
    int number = int(dice() % 100'000);
    if (area.high >= VETERANS_FROM && number % 2) number = VETERANS + number % (LAST_VETERAN - VETERANS);
    const int level = stranger(number).level;
    if (level >= area.level && level <= area.high) return FIRST_STRANGER + number;
  }
  // After 60 misses anybody may come, whatever his level.
  return FIRST_STRANGER + int64_t(dice() % 100'000);
}

}  // namespace

// Spot 7 is column 2 of row 1: a player stands at 560, 684 there and a robber at 680, 774.
std::pair<int32_t, int32_t> chaosSpot(int number, bool robber) {
  constexpr int COLUMNS = 5;
  const int column = number % COLUMNS, row = number / COLUMNS;
  return {130 + 215 * column + (robber ? 120 : 0), 470 + 180 * row + 17 * (column % 3) + (robber ? 90 : 0)};
}

// Steps of 7 reach all 30 spots, as 7 and 30 share no divisor: when 28 is taken, 5 is tried next.
// When every spot is taken it ends where it began, and two share that place.
int freeSpot(const std::vector<int>& taken, uint32_t lot) {
  int spot = int(lot % CHAOS_SPOTS);
  for (int i = 0; i < CHAOS_SPOTS && contains(taken, spot); ++i) spot = (spot + 7) % CHAOS_SPOTS;
  return spot;
}

std::vector<int> ChaosRoom::taken() const {
  std::vector<int> spots;
  for (const ChaosDweller& dweller : dwellers) spots.push_back(dweller.spot);
  return spots;
}

// The great boss comes at every other hour.
void ChaosRoom::beat(bool boss, int64_t now) {
  if (!boss)
    hardAt = now + HARD_REST;
  else
    bossAt = area == KILL_BOSS_BROKEN_AREA ? (now / GREAT_BOSS_EVERY + 1) * GREAT_BOSS_EVERY : now + BOSS_REST;
}

// The first victory has the leader's present time as its since; it clears the older ones over his
// kind and sends him off. If he came at 5000, a friend who wins later with since 5000 finds the
// first victory on the list and counts too. His second try finds his own there and gives false.
bool ChaosRoom::isBeatenBy(const Victory& victory, const std::vector<int64_t>& friends, int64_t now) {
  const auto [hero, since, boss] = victory;
  const bool isThere = (boss ? bossAt : hardAt) == since;
  const auto hasWon = [&](int64_t player) { return contains(victories, Victory{player, since, boss}); };
  if (!isThere && (hasWon(hero) || std::ranges::none_of(friends, hasWon))) return false;
  if (isThere) {
    std::erase_if(victories, [&](const Victory& old) { return old.boss == victory.boss; });
    beat(boss, now);
  }
  victories.push_back(victory);
  return true;
}

// At most 600 seconds are made up for, and what lies before is skipped. With lived 980 and now
// 1005 it plays 980 and 990; the last 5 seconds wait for a later call.
void ChaosRoom::live(int64_t now) {
  for (lived = std::max(lived, now - STEP * STEPS_MISSED); lived + STEP <= now; lived += STEP) step(lived);
}

// A great boss due at 7200 is put to 14400 in the step of 15000, not to 21600, because the
// reckoning starts 1200 seconds back, at 13800.
void ChaosRoom::step(int64_t time) {
  std::mt19937 dice(newLuck(uint32_t(time / STEP * 31 + area * 7 + number)));
  // When nobody has looked for long, the great boss may have come again since, and still wait.
  if (bossAt + PATIENCE <= time) beat(true, area == KILL_BOSS_BROKEN_AREA ? time - PATIENCE : time);
  if (hardAt + PATIENCE <= time) beat(false, time);

  // The number of a room must be 1 to 3 here. One dweller at most comes or goes in a step, so a
  // room fills slowly.
  const size_t crowd = size_t(chaosRoomsOf(area) > 1 ? CROWDS[number - 1] : ONLY_CROWD) + dice() % 3;
  if (dwellers.size() < crowd) {
    const int64_t id = newcomer(robberAreas().at(area), dice);
    if (!find(id)) dwellers.push_back({.id = id, .spot = freeSpot(taken(), dice()), .token = dice() % 4 == 0});
  } else if (const size_t tired = dice() % dwellers.size(); dwellers[tired].busyUntil <= time && dice() % 6 == 0) {
    dwellers.erase(dwellers.begin() + long(tired));
  }
  if (dwellers.empty()) return;

  // Whoever has more than 40 after a robbery falls back to 40 here.
  for (ChaosDweller& dweller : dwellers)
    dweller.debris = std::min<int32_t>(MOST_CARRIED, dweller.debris + int(dice() % 2));
  ChaosDweller& one = dwellers[dice() % dwellers.size()];
  if (one.busyUntil > time) return;
  one.spot = freeSpot(taken(), dice());
  ChaosDweller& other = dwellers[dice() % dwellers.size()];
  if (dice() % 20 || other.id == one.id || other.busyUntil > time || other.safeUntil > time) return;
  one.busyUntil = other.busyUntil = time + FIGHT;
  const int won = other.debris / 3;
  one.debris += won;
  other.debris -= won;
  other.safeUntil = time + PEACE;
  one.guilt = one.guilt == STATUS_TYPE_EREN ? STATUS_TYPE_BAOTU : one.guilt ? STATUS_TYPE_MOTOU : STATUS_TYPE_EREN;
}

// Else a visit that waits meanwhile would meet them again and again. The great boss comes by the hour.
void putOffLeaders(Realm& realm, const Pause& pause) {
  for (ChaosRoom& room : realm.common().part<Rooms>().rooms) {
    if (room.area != KILL_BOSS_BROKEN_AREA) pause.putOff(room.bossAt);
    pause.putOff(room.hardAt);
  }
}

int chaosRoomsOf(int area) { return area == KILL_BOSS_BROKEN_AREA ? 1 : ROOMS; }

// The reference holds until another room is added, for that may move the vector. A new room has
// lived 0, so live() plays 60 steps at once and the hero does not find it empty.
ChaosRoom& chaosRoom(Realm& realm, int area, int number) {
  std::vector<ChaosRoom>& rooms = realm.common().part<Rooms>().rooms;
  const int64_t now = realm.now();
  auto room =
      std::ranges::find_if(rooms, [&](const ChaosRoom& other) { return other.area == area && other.number == number; });
  if (room == rooms.end()) {
    const int64_t boss = area == KILL_BOSS_BROKEN_AREA ? now / GREAT_BOSS_EVERY * GREAT_BOSS_EVERY : now;
    rooms.push_back({.area = area, .number = number, .bossAt = boss, .hardAt = now});
    room = rooms.end() - 1;
  }
  room->live(now);
  return *room;
}

}  // namespace realm
