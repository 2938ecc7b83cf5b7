/*
 * Turns the ticks of a timer into steps of a light around a ring. SpinRun decides at each tick
 * whether the light moves; PrizeSpin owns the timer, shows each new cell, and calls landed once
 * the timer has stopped.
 */
#include "game/logic/ui/Luck/PrizeSpin.h"

SpinRun::SpinRun(const SpinPace& pace, int target)
    : pace_(pace), target_(target), third_(int((2 * pace.cells + target) / 3. + 0.5)) {
  // For 18 cells and target 6 a third is 42 / 3 = 14 steps, the scale is 14 / 36, about 0.39, and
  // the first step takes 70 ms.
  const double scale = pace.scale ? pace.scale : third_ / (2. * pace.cells);
  stepTimes_[0] = pace.firstStep * scale;
  stepTimes_[1] = pace.evenStep * scale;
  stepTimes_[2] = pace.lastStep * scale;
}

bool SpinRun::tick(double milliseconds) {
  constexpr double FASTER = 10;
  const int phase = std::min(steps_ / third_, 2);
  double& stepTime = stepTimes_[phase];
  if (pace_.countsEachTick) collected_ += milliseconds;
  // With a step of 70 ms and ticks of 20 the light moves on the fifth tick, or with countsEachTick
  // on the fourth, whose own time is added before the comparison.
  if (pace_.countsEachTick ? collected_ <= stepTime : collected_ < stepTime) {
    if (!pace_.countsEachTick) collected_ += milliseconds;
    return false;
  }
  ++steps_;
  collected_ = 0;
  if (phase == 0) stepTime -= FASTER;
  if (phase == 2) stepTime += pace_.slower;
  return true;
}

void PrizeSpin::start(const SpinPace& pace, int target, std::function<void(int cell)> light, Handler<> landed) {
  light(1);
  timer_.start(pace.tick,
               {[this, run = SpinRun(pace, target), light = std::move(light),
                 landed = std::move(landed)](double milliseconds) mutable {
                 if (!run.tick(milliseconds)) return;
                 light(run.light());
                 if (!run.hasEnded()) return;
                 const Handler<> then = landed;
                 timer_.stop();
                 then();
               }},
               true);
}
