#pragma once

#include <functional>

#include "launch/framework/Timer.h"

// How the light of a prize board runs. It speeds up, keeps its pace and slows down, each over a third of its way, and
// stops in its third lap.
struct SpinPace {
  int cells = 18;
  int tick = 20;                                         // milliseconds; 0: every frame
  double firstStep = 180, evenStep = 10, lastStep = 10;  // milliseconds at the start, before they are scaled
  double scale = 0;                                      // 0: the longer its way, the slower
  double slower = 10;                                    // each step of the last third takes so much longer
  bool countsEachTick = false;                           // also the time of a tick that moves the light
};

// One run: where the light is after each tick.
class SpinRun {
 public:
  SpinRun(const SpinPace& pace, int target);  // a cell, from 1
  bool tick(double milliseconds);             // true: the light has moved
  int light() const { return steps_ % pace_.cells + 1; }
  bool hasEnded() const { return steps_ >= 2 * pace_.cells - 1 + target_; }

 private:
  SpinPace pace_;
  int target_, third_, steps_ = 0;
  double stepTimes_[3], collected_ = 0;
};

// Runs the light of a board. The owner shows where it is.
class PrizeSpin {
 public:
  void start(const SpinPace& pace, int target, std::function<void(int cell)> light, Handler<> landed);  // anew
  void stop() { timer_.stop(); }
  bool isLive() const { return timer_.isLive(); }

 private:
  TimerOwner timer_;
};
