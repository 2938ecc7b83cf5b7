#pragma once

#include "game/logic/activity/HorseRun.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Countdown.h"

// Counts down to the next step of the race, in the line on that strip. The strip goes with the time.
inline void showRunTime(Countdown& countdown, Control& strip) {
  const auto& known = GetActivity<HorseRun>().state;
  countdown.start(known ? known->state.runTime : 0, [&strip](int64_t left) {
    strip.setVisible(left > 0);
    if (left > 0) strip.child("apply_tips")->setTitle(Localize_cns("HORSE_RUN_TEXT5") + clockText(left));
  });
}
