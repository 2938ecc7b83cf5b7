#pragma once

#include "game/net/Task.h"
#include "realm/Realm.h"

namespace realm {

std::vector<TaskTalk> talksOf(Session& session);  // all that somebody wants to talk about with the hero now

void endTask(Session& session, int task);  // as if it had been paid

}  // namespace realm
