#pragma once

#include "game/logic/activity/HorseRun.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "launch/framework/Timer.h"

// Counts down to the next step of the race, in the line on that strip. The strip goes with the time.
inline void showRunTime(TimerOwner& clock, Control& strip) {
  const auto& known = GetActivity<HorseRun>().state;
  const int64_t end = known ? known->state.runTime : 0;
  clock.start(100, {[&clock, &strip, end](double) {
                const int64_t left = end - GetServerTime();
                strip.setVisible(left > 0);
                if (left <= 0) return clock.stop();
                strip.child("apply_tips")->setTitle(Localize_cns("HORSE_RUN_TEXT5") + clockText(left));
              }},
              true);
}
