#pragma once

#include "game/logic/activity/HorseRun.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Countdown.h"

// Tells in the line on that strip how long one can sign up, or counts down to the next step of the race. The strip goes
// with the time.
inline void showRunTime(Countdown& countdown, Control& strip) {
  const auto& known = GetActivity<HorseRun>().state;
  countdown.start(known ? known->state.runTime : 0,
                  [&strip, state = known ? known->state : HorseState()](int64_t left) {
                    strip.setVisible(left > 0);
                    strip.child("apply_tips")
                        ->setTitle(state.bigState == STAGE_APPLY
                                       ? Localize_cns("SIGN_UP_UNTIL", soonText(state.runTime))
                                       : Localize_cns("HORSE_RUN_TEXT5") + clockText(left));
                  },
                  {});
}
