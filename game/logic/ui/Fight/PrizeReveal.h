#pragma once

#include <functional>
#include <vector>

#include "game/logic/ui/Fight/ExpPanel.h"
#include "game/logic/ui/Fight/PrizeTray.h"
#include "game/logic/ui/kit/Actions.h"
#include "launch/framework/Timer.h"

// Shows a victory bit by bit: the experience slides in and counts up, the slots fly in, light up one after the other
// and turn into their prizes. All of it follows a plan of times, which a touch cuts short.
class PrizeReveal : public Object {
 public:
  struct Stage {
    ExpPanel* exp;
    PrizeTray* tray;   // nothing in the arena
    Control* instead;  // shown in the tray's place, or nothing
    Control* gold;     // a banner above it, or nothing
  };
  void start(const Stage& stage, Handler<> end);
  void skip();  // not before the numbers count, nor after the end
  void stop();

 private:
  struct Step {
    int at;  // milliseconds from the beginning
    std::function<void()> act;
  };
  void planExp();
  void planTray();
  void flyIn(size_t number, int milliseconds);
  void slide(Control& control, Point from, int milliseconds);
  void tick(double milliseconds);
  void finish();

  Stage stage_{};
  Handler<> end_;
  std::vector<Step> plan_;
  size_t next_ = 0;
  double clock_ = 0;
  std::vector<Own<MoveAlignAction>> slides_;
  TimerOwner ticks_;
};
