#pragma once

#include "game/logic/activity/Activity.h"

// The robber dungeon.
struct BrokenHistory : Activity<BrokenHistory>, ActivityTips {
  bool GetIsBrokenActivity() const { return inside; }  // whether the hero is in it
  bool inside = false;
};

// Its trial run.
struct TestBrokenHistory : Activity<TestBrokenHistory> {
  bool GetIsTestPaly() const { return running; }
  bool running = false;
};
