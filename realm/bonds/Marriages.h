#pragma once

#include <string>

#include "realm/Realm.h"

namespace realm {

std::string mateOf(Realm& realm, int64_t player);                 // the name of that player's mate; empty: he has none
void hearOfWedding(Session& session);                             // the hero's team is told that he would like to marry
void gainLove(Session& session, int64_t player, int friendShip);  // for a gift to that player, if the two are married

}  // namespace realm
