#pragma once

#include "game/logic/ui/WngMrg.h"

// What lies over the map while the hero takes part in something there. Touches beside its controls reach the map.
class HudWnd : public BaseWnd {
 protected:
  void buildHud(const ElemTable& controls);
  void moveWithNotice(WngMrg::Names controls);  // lower while the public notice crosses the screen
  void onShow() override;

 private:
  void arrange();
  std::vector<std::pair<Ref<Control>, Point>> moving_;  // where they are without it
};
