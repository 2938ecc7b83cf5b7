#pragma once

#include "game/logic/activity/Activity.h"

// The robber dungeon.
struct BrokenHistory : Activity<BrokenHistory> {
  bool GetIsBrokenActivity() const { return inside; }  // whether the hero is in it
  bool inside = false;
};
