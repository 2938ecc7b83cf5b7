#pragma once

#include <string>

namespace wnd {

// A banner across the upper part of the screen that fades after a while.
struct ScreenTipsFrame {
  virtual void updateTimer(int milliseconds) = 0;  // restarts the time it shows
  virtual void updateMsg(const std::string& text) = 0;
};

}  // namespace wnd
