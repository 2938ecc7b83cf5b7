#pragma once

#include <algorithm>
#include <functional>

#include "game/logic/role/Config.h"
#include "launch/framework/Timer.h"

// Counts down to a time of the server's clock, once a second or as often as its owner wants, and first at once. The end
// step follows exactly once, also when the time has passed already.
class Countdown {
 public:
  explicit Countdown(int milliseconds = 1000) : milliseconds_(milliseconds) {}
  void start(int64_t endTime, std::function<void(int64_t seconds)> show, Handler<> end = {}) {
    timer_.start(milliseconds_, {[this, endTime, show = std::move(show), end = std::move(end)] {
                   const int64_t now = GetServerTime(), left = endTime > now ? endTime - now : 0;
                   const auto shown = show;  // the end may start the next countdown
                   const Handler<> ended = end;
                   if (left == 0) timer_.stop();
                   shown(left);
                   if (left == 0) ended();
                 }},
                 true);
  }
  // The same, but the end waits until that second is over, too: a server may refuse what comes within it.
  void startBeyond(int64_t endTime, const std::function<void(int64_t seconds)>& show, Handler<> end = {}) {
    constexpr int64_t NEVER = int64_t(1) << 40;
    start(std::min(endTime, NEVER) + 1, [show](int64_t left) { show(std::max<int64_t>(left - 1, 0)); }, std::move(end));
  }
  void stop() { timer_.stop(); }
  bool isLive() const { return timer_.isLive(); }

 private:
  int milliseconds_;
  TimerOwner timer_;
};
