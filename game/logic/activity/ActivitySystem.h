#pragma once

#include <string>

#include "game/logic/role/Account.h"
#include "game/net/Activity.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> GAME_SERVER_START_TIME{"GAME_SERVER_START_TIME"},
    ACTIVITY_RECHARGE_LIMIT{"ACTIVITY_RECHARGE_LIMIT"}, PUSH_ACTIVITY_REFRESH{"PUSH_ACTIVITY_REFRESH"},
    CALL_PET_DISCOUNT{"CALL_PET_DISCOUNT"};

// The activities that the server has switched on, each under its name.
class ActivitySystem : public OfAccount<ActivitySystem> {
 public:
  const RechargeActivity* getRechargeActivityInfo(const std::string& name) const;  // nothing when it is off
  // All activities, the first to end first.
  const std::vector<RechargeActivity>& getAllRechergeActivity() const { return activities_; }
  bool isAnyOpen() const;
  void dropEnded();
  void receive(std::vector<RechargeActivity> activities);

 private:
  std::vector<RechargeActivity> activities_;
};
