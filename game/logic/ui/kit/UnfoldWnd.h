#pragma once

#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/Actions.h"

// A window that opens out of the control that led to it, and closes back into it.
class UnfoldWnd : public BaseWnd {
 public:
  // Opens the window out of the control at that path. When that one is not in sight, the button of the map's chat takes
  // its place, unless the window `opensFrom` somewhere.
  void showOutOf(const std::string& source);

 protected:
  void closeWnd() override;
  void onShow() override;
  void onHide() override;
  // Paths of the controls out of which it opens and into which it closes, whoever shows it; its own middle where such a
  // control is not in sight. A window that only `closesInto` one is there at once.
  std::string opensFrom, closesInto;

 private:
  Own<FrameExplodeAction> unfold_;
  std::string cameOutOf_;  // there it closes also when a battle or a trip has brought it back
};
