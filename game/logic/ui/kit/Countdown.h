#pragma once

#include <algorithm>
#include <functional>

#include "game/logic/role/Config.h"
#include "launch/framework/Timer.h"

// Counts down to a time of the server's clock, once a second and first at once. The end step follows exactly once, also
// when the time has passed already.
class Countdown {
 public:
  void start(int64_t endTime, std::function<void(int64_t seconds)> show, Handler<> end) {
    timer_.start(1000, {[this, endTime, show = std::move(show), end = std::move(end)] {
                   const int64_t now = GetServerTime(), left = endTime > now ? endTime - now : 0;
                   const auto shown = show;  // the end may start the next countdown
                   const Handler<> ended = end;
                   if (left == 0) timer_.stop();
                   shown(left);
                   if (left == 0) ended();
                 }},
                 true);
  }
  void stop() { timer_.stop(); }
  bool isLive() const { return timer_.isLive(); }

 private:
  TimerOwner timer_;
};
