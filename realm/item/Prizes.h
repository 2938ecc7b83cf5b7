#pragma once

#include "game/net/Prize.h"
#include "realm/Realm.h"

namespace realm {

void award(Session& session, const std::vector<Prize>& prizes);  // and the player is told of each

}  // namespace realm
