#pragma once

#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/Actions.h"

// A window that opens out of the control that led to it, and closes back into it.
class UnfoldWnd : public BaseWnd {
 public:
  // The control's path, or else out of the map's chat, unless it `opensFrom` somewhere; without that it is just there.
  void showOutOf(const std::string& source);

 protected:
  void closeWnd() override;
  void onShow() override;
  void onHide() override;
  // Whoever shows it: a control's path, or its own middle where there is none. One that only closes so is there at
  // once.
  std::string opensFrom, closesInto;

 private:
  Own<FrameExplodeAction> unfold_;
  std::string cameOutOf_;  // there it closes also when a battle or a trip has brought it back
};
