#pragma once

#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> GAME_SERVER_START_TIME{"GAME_SERVER_START_TIME"},
    ACTIVITY_RECHARGE_LIMIT{"ACTIVITY_RECHARGE_LIMIT"}, PUSH_ACTIVITY_REFRESH{"PUSH_ACTIVITY_REFRESH"},
    CALL_PET_DISCOUNT{"CALL_PET_DISCOUNT"};

// The activities that the server has switched on, each a record under its name.
class ActivitySystem : public Singleton<ActivitySystem> {
 public:
  void set(const std::string& name, Value activity) {
    activities_.names()[name] = std::move(activity);
    FireEvent(PUSH_ACTIVITY_REFRESH);
  }
  void end(const std::string& name) { activities_.names().erase(name); }
  const Value& getRechargeActivityInfo(const std::string& name) const {
    return activities_[name];
  }  // nothing when it is off
  const Value::Names& getAllRechergeActivity() const { return activities_.names(); }

 private:
  Value activities_ = Value::record({});
};
