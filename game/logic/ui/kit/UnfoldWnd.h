#pragma once

#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/Actions.h"

// A window that opens out of the control that led to it, and closes back into it.
class UnfoldWnd : public BaseWnd {
 public:
  void showOutOf(
      const std::string& source);  // the control's path, or else out of the map's chat; without that it is just there

 protected:
  void closeWnd() override;
  void onHide() override;

 private:
  Own<FrameExplodeAction> unfold_;
};
