#pragma once

#include "game/net/Warfare.h"
#include "realm/warfare/Tournament.h"

namespace realm {

// What a hero finds of a tournament.
int64_t sideOf(Session& session, WarfareKind kind);  // his own; 0: he takes no part
WarfareState stateOf(Session& session, WarfareKind kind);
void sendDetail(Session& session, WarfareKind kind);
void sendFavourites(Session& session, WarfareKind kind);

}  // namespace realm
