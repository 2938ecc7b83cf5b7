#include "engine/core/Clock.h"

#include <chrono>

namespace engine {
namespace {

constexpr double ROUNDING = 1e-6;  // sixty frames are a second, though their sum may fall short of it

}  // namespace

double LoopClock::seconds() const {
  if (stoppedAt_) return moved_;
  return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

int64_t LoopClock::calendarSeconds() const {
  return stoppedAt_ ? *stoppedAt_ + static_cast<int64_t>(moved_ + ROUNDING) : calendar_;
}

std::tm LoopClock::local(int64_t calendarSeconds) const {
  std::time_t time = calendarSeconds + zoneSeconds_.value_or(0);
  std::tm parts{};
  zoneSeconds_ ? gmtime_r(&time, &parts) : localtime_r(&time, &parts);
  return parts;
}

void LoopClock::stop(int64_t calendarSeconds, int zoneSeconds) {
  stoppedAt_ = calendarSeconds;
  zoneSeconds_ = zoneSeconds;
  moved_ = 0;
}

}  // namespace engine
