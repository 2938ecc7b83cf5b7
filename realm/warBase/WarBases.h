#pragma once

#include "realm/Realm.h"
#include "rules/WarBase.h"

namespace realm {

// The hero's base in the nation war as it is now. Whoever changes it tells the player with `sendWarBase`.
WarBase& warBaseOf(Session& session);
void sendWarBase(Session& session);

}  // namespace realm
