#include "game/logic/activity/ActivitySystem.h"

#include <algorithm>

#include "game/net/GameNetDispatcher.h"

namespace {

void onActivities(const G2C_RECHARGE_ACTIVITIES& message) {
  ActivitySystem::getInstance().receive(message.activities);
}
ON_SERVER_MESSAGE(G2C_RECHARGE_ACTIVITIES, onActivities);

}  // namespace

const RechargeActivity* ActivitySystem::getRechargeActivityInfo(const std::string& name) const {
  const auto found = std::find_if(activities_.begin(), activities_.end(),
                                  [&](const RechargeActivity& activity) { return activity.name == name; });
  return found == activities_.end() ? nullptr : &*found;
}

void ActivitySystem::receive(std::vector<RechargeActivity> activities) {
  activities_ = std::move(activities);
  FireEvent(PUSH_ACTIVITY_REFRESH);
}
