#pragma once

#include <map>
#include <string>

#include "game/logic/ui/kit/MapOffer.h"
#include "launch/framework/Timer.h"

// Gives each open offer that a feature has registered its icon at the right edge of the map.
class PushEventFrame : public Object {
 public:
  PushEventFrame();

 private:
  void update();
  void onStateActive();

  std::map<std::string, int> pushLish;  // the icons' ids by the offers' keys
  TimerOwner tick;                      // offers end, and days begin
};
