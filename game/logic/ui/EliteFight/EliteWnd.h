#pragma once

#include "game/logic/activity/EliteFight.h"
#include "game/logic/ui/kit/TwinWnd.h"

// A window of both elite fights.
struct EliteWnd : TwinWnd<> {
 protected:
  EliteFight& fight() const { return eliteFight(isGlobal()); }
  int64_t battle() const { return fight().state ? fight().state->end : 0; }  // that is prepared, by its beginning
  bool isFighting() const { return fight().state && isBattle(fight().state->step); }  // who prepares, is too late then
};
