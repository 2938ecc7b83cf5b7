#pragma once

#include "game/logic/activity/Activity.h"
#include "game/net/LightTemple.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> LIGHT_TEMPLE_MAP_INFO{"LIGHT_TEMPLE_MAP_INFO"};

// The temple whose statues players take from each other.
struct LightTemple : Activity<LightTemple> {
  static void requestStart();
  static void requestStop();
  bool isStart() const;
  G2C_LIGHT_TEMPLE state;
};
