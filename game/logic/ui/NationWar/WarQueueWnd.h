#pragma once

#include "game/logic/ui/kit/SlideWnd.h"
#include "rules/NationWar.h"

// A window about one queue: whose it is, who goes with it, what it is worth, and what its pets can do.
class WarQueueWnd : public SlideWnd {
 protected:
  void onLoad() override;
  void show(const WarQueue& queue, int strength, bool isForming = false);  // that many of its troops stand
  virtual void onPet(int pet) = 0;                                         // was touched
  static bool isOwn(const WarQueue& queue);
};
