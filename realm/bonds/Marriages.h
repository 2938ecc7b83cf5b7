#pragma once

#include <map>
#include <string>

#include "realm/Realm.h"

namespace realm {

std::string mateOf(Realm& realm, int64_t player);                 // the name of whom he is married to; empty: nobody
void hearOfWedding(Session& session);                             // the hero's team is told that he would like to marry
void gainLove(Session& session, int64_t player, int friendShip);  // what the hero gave him, should he be his mate

}  // namespace realm
