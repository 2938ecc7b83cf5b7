#pragma once

#include "game/net/Campaign.h"
#include "realm/Realm.h"

namespace realm {

void sendGoal(Session& session);                            // the one that runs, if any
G2C_CAMPAIGN_AWARD reachGoal(Session& session, int stage);  // gives what it is worth, and tells of it

}  // namespace realm
