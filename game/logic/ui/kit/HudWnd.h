#pragma once

#include "game/logic/ui/WngMrg.h"

// What lies over the map while the hero takes part in something there. Touches beside its controls reach the map.
class HudWnd : public BaseWnd {
 protected:
  void buildHud(const ElemTable& controls);
};

void sendToBack(Frame& frame);  // behind the others of its layer
