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
  const int ahead = zoneAt(calendarSeconds) + away_;
  const std::time_t time = calendarSeconds + ahead;
  std::tm parts{};
  gmtime_r(&time, &parts);
  parts.tm_gmtoff = ahead;
  return parts;
}

// Summer time begins and ends as on this device: most who play together have it on the same days.
void LoopClock::moveTo(int64_t calendarSeconds, int zoneSeconds) { away_ = zoneSeconds - zoneAt(calendarSeconds); }

int LoopClock::zoneAt(int64_t calendarSeconds) const {
  if (zoneSeconds_) return *zoneSeconds_;
  const std::time_t time = calendarSeconds;
  std::tm parts{};
  localtime_r(&time, &parts);
  return int(parts.tm_gmtoff);
}

void LoopClock::stop(int64_t calendarSeconds, int zoneSeconds) {
  stoppedAt_ = calendarSeconds;
  zoneSeconds_ = zoneSeconds;
  moved_ = 0;
}

}  // namespace engine
