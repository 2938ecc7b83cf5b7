#pragma once

#include "game/net/Activity.h"
#include "realm/role/Hero.h"

namespace realm {

std::vector<RechargeActivity> activitiesOf(Session& session);  // those that are on now
std::vector<RechargeActivity> activitiesAt(Session& session, int64_t time);
void raiseVip(Hero& hero);  // to the level that his purchases have earned

}  // namespace realm
