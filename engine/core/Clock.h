#pragma once

#include <cstdint>
#include <ctime>
#include <optional>
#include <vector>

namespace engine {

// From that moment on, a place's clocks are so many seconds ahead of standard time.
struct ZoneChange {
  int64_t from = 0;
  int zone = 0;
};

// Time as the client sees it. A test stops the clock and moves it by hand.
class LoopClock {
 public:
  double seconds() const;  // runs evenly, from an arbitrary start
  int64_t milliseconds() const { return static_cast<int64_t>(seconds() * 1000); }
  int64_t calendarSeconds() const;  // since the standard epoch, as the device has it
  // The same, but it goes on evenly when somebody sets the device's clock meanwhile.
  int64_t evenSeconds() const { return calendarSeconds() - set_; }
  void readCalendar();
  std::tm local(int64_t calendarSeconds) const;

  // From here on local() is the calendar of a place whose clocks are that far ahead of standard time at that moment.
  void moveTo(int64_t calendarSeconds, int zoneSeconds);
  void follow(std::vector<ZoneChange> changes);  // of that place's clocks
  void moveHome();

  void stop(int64_t calendarSeconds, int zoneSeconds = 0);  // from here on time moves by advance() alone
  void advance(double seconds) { moved_ += seconds; }

 private:
  static double secondsSinceBoot();
  std::optional<int64_t> stoppedAt_;
  int zoneAt(int64_t calendarSeconds) const;  // the device's
  std::optional<int> zoneSeconds_;
  int away_ = 0;  // so far ahead of the device's clocks
  std::vector<ZoneChange> changes_;
  double moved_ = 0;
  int64_t calendar_ = std::time(nullptr);
  double running_ = secondsSinceBoot();  // when it was read
  int64_t set_ = 0;                      // so far it was put forward since the client began
};

}  // namespace engine
