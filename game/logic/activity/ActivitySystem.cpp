/*
 * Keeps the server's recharge activities, sorted by their end. Every change goes through receive,
 * which replaces the whole list, sets the button's mark and then tells the windows.
 */
#include "game/logic/activity/ActivitySystem.h"

#include <algorithm>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onActivities(const G2C_RECHARGE_ACTIVITIES& message) { ActivitySystem::getInstance().receive(message.activities); }
ON_SERVER_MESSAGE(G2C_RECHARGE_ACTIVITIES, onActivities);

}  // namespace

// Checks the time itself, since ended activities stay in the list until dropEnded or a new
// message. The pointer holds until the next receive.
const RechargeActivity* ActivitySystem::getRechargeActivityInfo(const std::string& name) const {
  const RechargeActivity* activity = findBy(activities_, &RechargeActivity::name, name);
  return activity && GetServerTime() < activity->end ? activity : nullptr;
}

void ActivitySystem::receive(std::vector<RechargeActivity> activities) {
  activities_ = std::move(activities);
  std::ranges::sort(activities_, {}, &RechargeActivity::end);
  const bool prizeWaits = std::any_of(activities_.begin(), activities_.end(), [](const RechargeActivity& activity) {
    return std::any_of(activity.tiers.begin(), activity.tiers.end(), [&](const RechargeActivity::Tier& tier) {
      return !tier.claimed && activity.reached >= tier.need;
    });
  });
  GuideSystem::getInstance().setBtnTips("activityRecharge", prizeWaits);
  FireEvent(PUSH_ACTIVITY_REFRESH);
}

bool ActivitySystem::isAnyOpen() const {
  return std::ranges::any_of(activities_,
                             [](const RechargeActivity& activity) { return GetServerTime() < activity.end; });
}

void ActivitySystem::dropEnded() {
  // Works on a copy, so that when nothing has ended the list stays untouched and no event is
  // fired.
  auto open = activities_;
  if (std::erase_if(open, [](const RechargeActivity& activity) { return activity.end <= GetServerTime(); }))
    receive(std::move(open));
}
