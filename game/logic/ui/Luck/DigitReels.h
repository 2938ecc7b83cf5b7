#pragma once

#include "engine/gui/Control.h"
#include "launch/framework/Timer.h"

using namespace engine;

// A number on reels: they all turn, and one after the other stops, from the right. Those that the number does not need
// stop together.
class DigitReels : public Control {
 public:
  explicit DigitReels(std::string name);
  void run(int64_t number, Handler<> ended);
  void stop();  // they show the number at once
  bool isRunning() const { return timer_.isLive(); }

 private:
  static constexpr int REELS = 5, STEP_MS = 1000;
  void placed() override;
  void show(int reel, int digit);
  void turn(int stopped);  // so many show their digit
  int64_t number_ = 0;
  TimerOwner timer_;
};
