#pragma once

#include "game/logic/activity/EliteFight.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/TwinWnd.h"

// A window of both elite fights.
struct EliteWnd : TwinWnd<> {
 protected:
  EliteFight& fight() const { return eliteFight(isGlobal()); }
  int64_t battle() const { return fight().state ? fight().state->end : 0; }  // when the battle that is prepared begins
  // At the end the line keeps what it says: the next state brings other words.
  static void tellTime(TimeLeft& line, const char* textKey, int64_t end) {
    constexpr int64_t HOUR = 3600;
    const auto words = [textKey, &line](int64_t left) {
      return left ? Localize_cns(textKey, left < HOUR ? minutesText(left) : waitText(left)) : line.title();
    };
    line.show(words, end);
  }
  bool isFighting() const { return fight().state && isBattle(fight().state->step); }  // who prepares, is too late then
};
