#pragma once

#include "game/net/Activity.h"
#include "realm/Realm.h"

namespace realm {

std::vector<RechargeActivity> activitiesOf(Session& session);  // those that are on now

bool isBonusTime(Session& session, int index);  // of opActiitiesIndex: works succeed more often then

}  // namespace realm
