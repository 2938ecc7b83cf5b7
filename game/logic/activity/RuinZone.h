#pragma once

#include "game/logic/activity/Activity.h"

// The zone of ruins that a team goes through together.
struct RuinZone : Activity<RuinZone> {
  bool isStart() const { return running; }
  bool running = false;
};
