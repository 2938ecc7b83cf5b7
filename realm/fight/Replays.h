#pragma once

#include "game/net/Fight.h"
#include "realm/Realm.h"

namespace realm {

inline constexpr size_t REPLAYS_KEPT = 10;
int keepReplay(Session& session, const BattleRecord& record);  // among the player's last battles; gives its number
int lastReplay(Session& session);                              // the number of the latest
// Keeps a battle that everybody may watch, and gives its number: a client asks for it with EVERYBODY as its owner. The
// realm keeps the latest thousand.
inline constexpr int64_t EVERYBODY = 0;
int publishReplay(Realm& realm, const BattleRecord& record);

}  // namespace realm
