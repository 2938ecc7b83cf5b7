#pragma once

#include "game/logic/activity/PuzzlePalace.h"
#include "game/logic/ui/BaseCtrlWnd.h"
#include "launch/framework/Timer.h"

// What helps the hero in the palace just now, and for how long.
class PalaceBuffBox : public BaseCtrlWnd {
 public:
  using BaseCtrlWnd::BaseCtrlWnd;

 protected:
  void onLoad() override;
  void onHide() override { clock_.stop(); }
  void refresh() override;

 private:
  void tick();
  TimerOwner clock_;
};
