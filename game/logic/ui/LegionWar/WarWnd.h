#pragma once

#include "game/logic/activity/LegionWar.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/kit/TwinWnd.h"
#include "rules/Calendar.h"
#include "rules/LegionWar.h"

// When the first rounds or the finals at home are: "Sun, 20:00-21:00".
inline std::string hoursOfWar(bool finals) {
  const int weekday = entryOr(calendarRow(opLegionWar::calendar).weekdays(), finals, 0);
  return hoursText(opLegionWar::calendar, weekday);
}

// A window of both wars of the legions.
template <std::derived_from<BaseWnd> Base = SlideWnd>
struct WarWnd : TwinWnd<Base> {
 protected:
  LegionWar& war() const { return legionWar(this->isGlobal()); }
  // Why the hero has no battle in a round.
  static const char* whyOut() { return GetHeroProperty(HERO_LEGION) ? "LEGION_WARFARE_OUT" : "TROOPS_TEXT20"; }
  static void open(const char* window) { WngMrg::getInstance().showWindow(window); }  // the twins' names differ more
};
