#pragma once

#include "engine/core/Handler.h"
#include "engine/gui/Control.h"

// Dims all but a hole over the control that is to be pressed.
struct GuideMaskStep {
  engine::Size size;     // of the hole beyond the control's; without one, of the hole itself
  engine::Point offset;  // from the control's middle, or from that of the screen
  bool isRound = false;
  bool noHandle = false;           // the control itself is out of reach too
  engine::Handler<> onStray = {};  // the player wants something else
};
void showGuideMask(const GuideMaskStep& step, engine::Control* control = nullptr);
void hideGuideMask();
