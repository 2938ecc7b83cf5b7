#pragma once

#include "game/logic/activity/LegionWar.h"
#include "game/logic/ui/kit/TwinWnd.h"

// A window of both wars of the legions.
template <std::derived_from<BaseWnd> Base = SlideWnd>
struct WarWnd : TwinWnd<Base> {
 protected:
  LegionWar& war() const { return legionWar(this->isGlobal()); }
  static void open(const char* window) { WngMrg::getInstance().showWindow(window); }  // their names differ more
};
