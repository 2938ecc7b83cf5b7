#pragma once

#include <map>

#include "engine/core/Find.h"
#include "game/logic/activity/Activity.h"

// The temple whose statues players take from each other.
struct LightTemple : Activity<LightTemple> {
  struct Statues {
    int big = 0, small = 0;
  };
  bool isStart() const { return running; }
  const Statues* getBuffInfoByID(int64_t roleId) const { return valueAt(held, roleId); }  // nothing: he holds none
  bool running = false;
  std::map<int64_t, Statues> held;
};
