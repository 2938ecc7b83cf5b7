#pragma once

#include "game/net/Activity.h"
#include "realm/Realm.h"

namespace realm {

std::vector<RechargeActivity> activitiesOf(Session& session);  // those that are on now
std::vector<RechargeActivity> activitiesAt(Session& session, int64_t time);

}  // namespace realm
