#include "engine/core/Clock.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <utility>

namespace engine {
namespace {

constexpr double ROUNDING = 1e-6;  // sixty frames are a second, though their sum may fall short of it

double steadySeconds() {
  return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

}  // namespace

// The steady clock may stand still while the device sleeps.
double LoopClock::secondsSinceBoot() {
#ifdef CLOCK_BOOTTIME
  timespec time{};
  if (clock_gettime(CLOCK_BOOTTIME, &time) == 0) return double(time.tv_sec) + double(time.tv_nsec) / 1e9;
#endif
  return steadySeconds();
}

double LoopClock::seconds() const { return stoppedAt_ ? moved_ : steadySeconds(); }

int64_t LoopClock::calendarSeconds() const {
  return stoppedAt_ ? *stoppedAt_ + static_cast<int64_t>(moved_ + ROUNDING) : calendar_;
}

void LoopClock::readCalendar() {
  constexpr double SLIGHT = 2;  // seconds by which a calendar is put right now and then
  if (stoppedAt_) return;
  const int64_t before = std::exchange(calendar_, std::time(nullptr));
  const double since = std::exchange(running_, secondsSinceBoot());
  const double ahead = double(calendar_ - before) - (running_ - since);
  if (std::abs(ahead) > SLIGHT) set_ += std::llround(ahead);
}

std::tm LoopClock::local(int64_t calendarSeconds) const {
  const auto next = std::ranges::upper_bound(changes_, calendarSeconds, {}, &ZoneChange::from);
  const int ahead = next == changes_.begin() ? zoneAt(calendarSeconds) + away_ : std::prev(next)->zone;
  const std::time_t time = calendarSeconds + ahead;
  std::tm parts{};
  gmtime_r(&time, &parts);
  parts.tm_gmtoff = ahead;
  return parts;
}

// Where nobody tells when that place's summer time begins and ends, it does so as on this device.
void LoopClock::moveTo(int64_t calendarSeconds, int zoneSeconds) {
  away_ = zoneSeconds - zoneAt(calendarSeconds);
  if (local(calendarSeconds).tm_gmtoff != zoneSeconds) changes_.clear();  // they are of another place
}

void LoopClock::follow(std::vector<ZoneChange> changes) {
  std::ranges::sort(changes, {}, &ZoneChange::from);
  changes_ = std::move(changes);
}

void LoopClock::moveHome() {
  away_ = 0;
  changes_.clear();
}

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
  set_ = 0;
}

}  // namespace engine
