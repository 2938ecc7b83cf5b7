#pragma once

#include "game/logic/ui/kit/Actions.h"

// Opens a box out of its own middle, and closes it back into that.
class FrameZoomAction : public FrameExplodeAction {
 public:
  FrameZoomAction(Control& frame, Handler<> closed) : FrameExplodeAction(frame, frame, std::move(closed)) {}
  void runShowAction() { showAction(); }
  void runHideAction() { hideAction(); }
};
