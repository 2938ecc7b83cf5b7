#pragma once

#include "engine/gui/Control.h"
#include "launch/framework/Timer.h"

// A number on reels: they all turn, and one after the other stops, from the right. Those that the number does not need
// stop together.
class DigitReels : public Control {
 public:
  explicit DigitReels(std::string name);
  void run(int64_t number, Handler<> ended);
  void stop() { timer_.stop(); }  // they keep what they show
  bool isRunning() const { return timer_.isLive(); }

 private:
  static constexpr int REELS = 5, STEP_MS = 1000;
  void placed() override;
  void show(int reel, int digit);
  int digits_[REELS] = {};  // from the right
  TimerOwner timer_;
};
