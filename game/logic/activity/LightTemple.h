#pragma once

#include "engine/core/Find.h"
#include "game/logic/activity/Activity.h"
#include "game/net/LightTemple.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> LIGHT_TEMPLE_MAP_INFO{"LIGHT_TEMPLE_MAP_INFO"};

// The temple whose statues players take from each other.
struct LightTemple : Activity<LightTemple> {
  static void requestStart();
  static void requestStop();
  bool isStart() const;
  const TempleHolder* getBuffInfoByID(int64_t roleId) const {  // nothing: he holds none
    return engine::findBy(state.holders, &TempleHolder::id, roleId);
  }
  G2C_LIGHT_TEMPLE state;
};
