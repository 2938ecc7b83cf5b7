#pragma once

#include <string>

#include "engine/gui/Control.h"

namespace wnd {

// The tip bubble: a title and a text above the control that was touched, or below it where there is no room.
struct CommonTipsFrame {
  virtual void showCommonTips(std::string title, std::string content, engine::Control& anchor) = 0;
};

}  // namespace wnd
