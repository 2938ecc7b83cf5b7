#pragma once

#include "realm/Realm.h"

namespace realm {

// What purchases are paid from: each day brings some, and what is left is kept. Where a realm has none, they are free.
bool canAfford(Session& session, const char* price);  // else he is told in how many days he can
void spend(Session& session, const char* price);      // whoever calls it sends the hero

}  // namespace realm
