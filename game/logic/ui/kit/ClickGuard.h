#pragma once

#include "game/logic/message/MsgSystem.h"
#include "launch/framework/Timer.h"

// The pause that a window keeps between two presses by itself, also where they send nothing. Orders need none.
class ClickGuard {
 public:
  explicit ClickGuard(int milliseconds) : pause_(milliseconds) {}
  bool pass() {
    const int64_t now = GetCurMillSec();
    if (now < until_) return false;
    refuseHaste();  // before the pause begins: the next one is free
    until_ = now + pause_;
    return true;
  }
  void reset() { until_ = 0; }

 private:
  int pause_;
  int64_t until_ = 0;
};
