#pragma once

#include "realm/Realm.h"
#include "rules/Prize.h"

namespace realm {

void award(Session& session, const std::vector<Prize>& prizes);   // and the player is told of each
bool takeAll(Session& session, const std::vector<Prize>& items);  // or nothing, and the player is told

}  // namespace realm
