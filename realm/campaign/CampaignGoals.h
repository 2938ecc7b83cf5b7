#pragma once

#include "realm/Realm.h"

namespace realm {

void sendGoal(Session& session);             // the one that runs, if any
int reachGoal(Session& session, int stage);  // gives its prize when there is one; the diamonds of it

}  // namespace realm
