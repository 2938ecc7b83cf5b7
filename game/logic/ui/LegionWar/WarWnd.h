#pragma once

#include <concepts>

#include "game/logic/activity/LegionWar.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"

// A window of both wars of the legions: that of the one across servers has "Global" before its name.
template <std::derived_from<BaseWnd> Base = SlideWnd>
struct WarWnd : Base {
 protected:
  bool isGlobal() const { return this->classname().starts_with("Global"); }
  LegionWar& war() const { return legionWar(isGlobal()); }
  static void open(const char* window) { WngMrg::getInstance().showWindow(window); }
};
