#include "game/logic/activity/ActivityState.h"

#include "game/net/GameNetDispatcher.h"

namespace {

void onStates(const G2C_ACTIVITY_TIME_INFO& message) { FireEvent(ACTIVITY_STATE_LIST, message); }
ON_SERVER_MESSAGE(G2C_ACTIVITY_TIME_INFO, onStates);

}  // namespace
