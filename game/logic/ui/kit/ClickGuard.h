#pragma once

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/WndContent.h"
#include "launch/framework/Timer.h"

// The pause that a window keeps between two presses by itself, also where they send nothing. It ends with that show of
// the window. What such a press orders is a STEP, or a second pause would follow when the server answers.
//   ClickGuard clicks{*this, 500};
class ClickGuard {
 public:
  ClickGuard(const WndContent& window, int milliseconds) : window_(window), pause_(milliseconds) {}
  bool pass() {
    const int64_t now = GetCurMillSec();
    if (now < until_ && show_ == window_.shows()) return false;
    refuseHaste();  // before the pause begins: the next one is free
    until_ = now + pause_;
    show_ = window_.shows();
    return true;
  }

 private:
  const WndContent& window_;
  int pause_, show_ = 0;
  int64_t until_ = 0;
};
