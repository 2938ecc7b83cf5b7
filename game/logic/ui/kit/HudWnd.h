#pragma once

#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"

// What lies over the map while the hero takes part in something there. Touches beside its controls reach the map.
class HudWnd : public BaseWnd {
 protected:
  void buildHud(const ElemTable& controls);
  void moveWithNotice(WngMrg::Names controls);  // lower while the public notice crosses the screen
  void onShow() override;

 private:
  struct Moving {
    Ref<Control> control;
    Point at;  // without it
    Own<MoveAction> way;
  };
  static Point placeOf(const Moving& moving);
  void arrange();
  void slide();
  std::vector<Moving> moving_;
};
