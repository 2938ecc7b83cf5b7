#pragma once

#include <map>

#include "game/logic/ui/kit/MapOffer.h"
#include "launch/framework/Timer.h"

// Gives the open offers that features have registered their icons at the right edge of the map.
class PushEventFrame : public Object {
 public:
  PushEventFrame();

 private:
  void updateSoon();
  void update();
  void touch(const MapOffer& offer, const std::string& icon);
  void onStateActive();

  bool hasPaid_ = true;                     // until the server tells otherwise
  std::map<const MapOffer*, int> pushLish;  // the ids of their icons
  TimerOwner tick, soon;                    // offers end, and days begin; soon: in this turn
};
