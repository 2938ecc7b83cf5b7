#pragma once

#include "game/logic/activity/Activity.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> DAILY_ACTIVITY_ENTER_FLOOR{"DAILY_ACTIVITY_ENTER_FLOOR"};

// The tower that the hero climbs floor by floor, alone or with his team.
struct SkyTower : Activity<SkyTower> {
  bool getAutoFight() const { return climbs; }
  bool isInside() const { return inside; }  // the hero stands on one of its floors
  Handler<> onOutFloorNextFloor;            // leaves a won floor for the next one
  Handler<> enterFloor;                     // begins a lost floor again
  bool inside = false, climbs = false;
};
