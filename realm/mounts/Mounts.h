#pragma once

#include "realm/Realm.h"
#include "rules/battle/Muster.h"

namespace realm {

int mountInUse(Session& session);                            // 0: the hero walks
void addMountsAndWings(Session& session, GearValues& gear);  // what they give every pet

}  // namespace realm
