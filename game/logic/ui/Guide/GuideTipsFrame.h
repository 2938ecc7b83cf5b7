#pragma once

#include <string>

#include "engine/gui/Control.h"

// A few words beside a control, on the side that `dir` names: "left", "up", "right", or below it. A touch closes them,
// unless they belong to a step that waits for another.
struct GuideTipsStep {
  std::string content, dir = "left";
  bool click = true;
};
void showGuideTips(const GuideTipsStep& step, engine::Control& control);
void hideGuideTips();
