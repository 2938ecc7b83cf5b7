#pragma once

#include "game/logic/activity/EliteFight.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/TwinWnd.h"

// A window of both elite fights.
struct EliteWnd : TwinWnd<> {
 protected:
  EliteFight& fight() const { return eliteFight(isGlobal()); }
  int64_t battle() const { return fight().state ? fight().state->end : 0; }  // that is prepared, by its beginning
  // At the end the line keeps what it says: the next state brings other words.
  static void tellTime(TimeLeft& line, const char* textKey, int64_t end) {
    line.show([textKey, &line](int64_t left) { return left ? Localize_cns(textKey, minutesText(left)) : line.title(); },
              end);
  }
  bool isFighting() const { return fight().state && isBattle(fight().state->step); }  // who prepares, is too late then
};
