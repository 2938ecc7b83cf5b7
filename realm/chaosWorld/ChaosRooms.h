#pragma once

#include "realm/people/Heroes.h"
#include "realm/people/Strangers.h"
#include "rules/ChaosWorld.h"

namespace realm {

struct Pause;

// Where somebody may stand in a room: one of these places, by its number. Robbers stand between the players.
inline constexpr int CHAOS_SPOTS = 30;
std::pair<int32_t, int32_t> chaosSpot(int number, bool robber);
int freeSpot(const std::vector<int>& taken, uint32_t lot);

inline constexpr int GREAT_BOSS_EVERY = 7200;  // seconds

// Somebody else in a room of the world of chaos.
struct ChaosDweller {
  int64_t id = 0;
  int32_t spot = 0;
  int32_t debris = 0;  // that he has won, and may lose
  int32_t guilt = 0;   // one of the three bits of opStatusType
  bool token = false;
  int64_t safeUntil = 0, busyUntil = 0;  // some peace after a robbery; a fight with somebody else
  FIELDS(id, spot, debris, guilt, token, safeUntil, busyUntil)
};

// Those who live here come and go, win debris, rob each other, and beat a boss that nobody else has beaten.
struct ChaosRoom {
  int32_t area = 0, number = 1;
  int64_t lived = 0;               // up to when all this has happened
  int64_t bossAt = 0, hardAt = 0;  // when the robbers' leaders come back, or have come, if that is past
  std::vector<ChaosDweller> dwellers;
  struct Victory {                // over a leader of the robbers
    int64_t hero = 0, since = 0;  // since when that one had stood there
    bool boss = false;
    FIELDS(hero, since, boss)
    bool operator==(const Victory&) const = default;
  };
  std::vector<Victory> victories;
  FIELDS(area, number, lived, bossAt, hardAt, dwellers, victories)

  ChaosDweller* find(int64_t id) { return findBy(dwellers, &ChaosDweller::id, id); }
  std::vector<int> taken() const;  // places
  void beat(bool boss, int64_t now);
  // A hero has beaten a leader. One who comes too late still counts when one of his `friends` was the faster one.
  // False: somebody else was, or the hero has had this victory already.
  bool isBeatenBy(const Victory& victory, const std::vector<int64_t>& friends, int64_t now);
  void live(int64_t now);

 private:
  void step(int64_t time);
};

int chaosRoomsOf(int area);                                // how many there are
ChaosRoom& chaosRoom(Realm& realm, int area, int number);  // as it is now
void putOffLeaders(Realm& realm, const Pause& pause);      // they rest as much longer

}  // namespace realm
