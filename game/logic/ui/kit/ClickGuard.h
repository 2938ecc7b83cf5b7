#pragma once

#include "launch/framework/Timer.h"

// Lets one press through and refuses those that follow too soon.
class ClickGuard {
 public:
  explicit ClickGuard(int milliseconds) : pause_(milliseconds) {}
  bool pass() {
    const int64_t now = GetCurMillSec();
    if (now < until_) return false;
    until_ = now + pause_;
    return true;
  }
  void hold(int milliseconds) { until_ = GetCurMillSec() + milliseconds; }  // what a tap does has changed just now
  void reset() { until_ = 0; }

 private:
  int pause_;
  int64_t until_ = 0;
};
