#pragma once

// How a hero's time in a mine ends: it runs out, others take the mine from him, or he leaves.

#include "realm/relicMine/Mines.h"

namespace realm {

RelicMines& relicMines(Realm& realm);
void catchUpWithRelics(Realm& realm);  // whatever has happened to the heroes' mines since anybody looked

void occupyRelic(Realm& realm, RelicHold hold);
std::vector<Prize> closeRelic(Realm& realm, RelicHold& hold, int64_t until);  // its holder leaves; gives its yield
// The power of both sides as they have fought: whoever came with others was stronger than he is alone.
struct RelicForces {
  int32_t thief = 0, holder = 0;
};
void robRelic(Realm& realm, RelicHold hold, const Person& thief, RelicForces forces, int produceType, int64_t time);
int64_t nextRelicRaid(const RelicHold& hold, int64_t after);

// The day on which the hero was last rewarded for winning a lost mine back. It happens once a day.
struct RelicRevenge {
  static constexpr auto NAME = "relicRevenge";
  int64_t day = -1;
  FIELDS(day)
};
std::vector<LostRelic> relicLossesOf(Session& session);  // as the hero's record has them
void keepRelicLosses(Session& session, const std::vector<LostRelic>& losses);
bool readRelicLosses(Session& session);  // his time to win back what he has lost while away begins; false: nothing

void tellOwnRelic(Session& session);
void tellRelic(Session& session, const RelicPlace& place, bool isSought = false);
// Somebody else is there now, or nobody: whoever may be looking at it sees that. `fights` hears it after his battle.
void tellAllOfRelic(Realm& realm, const RelicPlace& place, const Session* fights = nullptr);
// What a mine's holder is told while he fights waits until he has left the result.
void tellHolder(Realm& realm, const std::string& account, const std::function<void(Session&)>& say);

}  // namespace realm
