#include "realm/Days.h"

#include <utility>

#include "realm/Realm.h"

namespace realm {

static int64_t offsetAt(int64_t time) { return localTimeAt(time).tm_gmtoff; }  // summer time and journeys change it

std::tm localTimeAt(int64_t time) {
  std::tm local{};
  localtime_r(&time, &local);
  return local;
}

int64_t dayAt(int64_t time) { return (time + offsetAt(time)) / DAY; }

int64_t timeOn(int64_t day, int minute) {
  const int64_t shown = day * DAY + minute * 60;
  return shown - offsetAt(shown - offsetAt(shown));
}

// In some countries summer time begins or ends just then, and the hour is left out or comes twice.
int64_t midnightOf(int64_t day) {
  constexpr int64_t HOUR = 3600;
  const int64_t time = timeOn(day, 0);
  return dayAt(time) < day ? time + HOUR : dayAt(time - HOUR) == day ? time - HOUR : time;
}

int64_t dayBegunAt(int64_t midnight) { return dayAt(midnight + DAY / 2); }

static constexpr int64_t AFTER_MONDAY = 3;  // day 0, 1 January 1970, was so many days after a Monday
int64_t weekOf(int64_t day) { return (day + AFTER_MONDAY) / 7; }
int64_t mondayOf(int64_t week) { return week * 7 - AFTER_MONDAY; }

bool hasBegun(int64_t& known, int64_t present) {
  if (known == present || known == present + 1) return false;
  return std::exchange(known, present) < present;
}

}  // namespace realm
