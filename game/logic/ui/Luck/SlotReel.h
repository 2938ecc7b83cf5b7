#pragma once

#include <functional>
#include <vector>

#include "engine/gui/Control.h"
#include "launch/framework/Timer.h"

using namespace engine;

// Where the strip of a slot machine's reel is. It runs at an even pace, then slows down and stops with one of its
// symbols in the middle of the window.
class ReelRun {
 public:
  static constexpr float CELL = 120;                        // from one symbol to the next
  ReelRun(int symbols, int target, int evenMs, int endMs);  // a place on the strip, from 1; 0: the last
  float offset(double milliseconds) const;
  bool hasEnded(double milliseconds) const { return milliseconds > endMs_; }

 private:
  int cells_, evenMs_, endMs_;
};

// A reel: a window onto a strip of symbols. Its owner says how a cell shows one.
class SlotReel : public Control {
 public:
  explicit SlotReel(std::string name) : Control(std::move(name)) { setClipsChildren(true); }
  using Show = std::function<void(Control& cell, int symbol)>;
  void create(const std::function<void(Control& cell)>& build, Show show);
  void rest(std::vector<int> strip);
  void run(int target, int evenMs, int endMs, Handler<> ended);
  void stop() { timer_.stop(); }
  bool isRunning() const { return timer_.isLive(); }

 private:
  static constexpr int CELLS = 4;
  void draw(float offset);
  std::vector<int> strip_;
  std::vector<Ref<Control>> cells_;
  int turned_ = -1;  // symbols that have run through
  double elapsed_ = 0;
  Show show_;
  TimerOwner timer_;
};
