#pragma once

#include "game/net/Activity.h"
#include "realm/Realm.h"

namespace realm {

std::vector<RechargeActivity> activitiesOf(Session& session);  // those that are on now

}  // namespace realm
