#pragma once

namespace wnd {

// The hero's bag. It opens out of the bag button of the main menu (1) or of the robber dungeon's menu (2).
struct ItemBeiBaoFrame {
  virtual void SHOW_Action(int opener) = 0;
  virtual int getCurShowIndex() const = 0;  // the page in view
};

}  // namespace wnd
