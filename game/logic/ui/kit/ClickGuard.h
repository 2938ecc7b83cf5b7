#pragma once

#include "game/logic/message/MsgSystem.h"
#include "launch/framework/Timer.h"

// Lets one press through and refuses those that follow too soon, and hasty ones.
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
  void hold(int milliseconds) { until_ = GetCurMillSec() + milliseconds; }  // what a tap does has changed just now
  void reset() { until_ = 0; }

 private:
  int pause_;
  int64_t until_ = 0;
};
