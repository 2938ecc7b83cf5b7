/*
 * Turns the days and times of a calendar row into answers about a given moment: how long an
 * activity has been held, how soon it comes again, and which start a schedule shows. These answers
 * rest on two lists parsed from the row, weekdays from 1 to 7 and starts in minutes of the day.
 * The caller passes the clock in.
 */
#include "rules/Calendar.h"

#include <algorithm>
#include <cstdio>

#include "rules/Tables.h"

namespace {

constexpr int SUNDAY = 7;
constexpr int MINUTES_A_DAY = 24 * 60, MINUTES_A_WEEK = 7 * MINUTES_A_DAY;

// The C library counts Sunday as 0; as 7 it ends the week, so differences between days come out in
// order.
int dayOf(const std::tm& now) { return now.tm_wday ? now.tm_wday : SUNDAY; }
int minuteOf(const std::tm& now) { return now.tm_hour * 60 + now.tm_min; }

}  // namespace

int secondOf(const std::tm& now) { return minuteOf(now) * 60 + now.tm_sec; }

std::vector<int> CalendarRow::weekdays() const {
  std::vector<int> all;
  for (const engine::Value& day : days.items())
    if (const int64_t number = day.whole(); number >= 0 && number <= SUNDAY)  // a host may have written anything
      all.push_back(number ? int(number) : SUNDAY);
  // checkOrdinaryActTime walks the days backwards and relies on this order.
  std::ranges::sort(all);
  return all;
}

std::vector<int> CalendarRow::starts() const {
  std::vector<int> all;
  for (const engine::Value& time : times.items()) {
    int hour = 0, minute = 0;
    // Reading stops after the first time, so "21:30-22:00" gives 21 and 30, thus 1290.
    if (std::sscanf(time.text().c_str(), "%2d:%2d", &hour, &minute) != 2) continue;
    if (const int start = hour * 60 + minute; start >= 0 && start < MINUTES_A_DAY) all.push_back(start);
  }
  return all;
}

int CalendarRow::since(const std::tm& now) const {
  const std::vector<int> on = weekdays(), from = starts();
  if (!on.empty() && !engine::contains(on, dayOf(now))) return -1;
  if (from.empty()) return minutes > 0 ? secondOf(now) : -1;
  for (const int start : from)
    if (const int since = secondOf(now) - start * 60; since >= 0 && since < minutes * 60) return since;
  return -1;
}

int CalendarRow::until(const std::tm& now) const {
  if (isHeld(now)) return 0;
  std::vector<int> on = weekdays();
  if (on.empty()) on = {1, 2, 3, 4, 5, 6, SUNDAY};
  int soonest = MINUTES_A_WEEK * 60;
  for (const int day : on)
    for (const int start : starts()) {
      // On Sunday at 22:00, a start on Monday at 21:30 gives -520200 seconds; the week added below
      // makes it 84600, or 23.5 hours.
      const int left = ((day - dayOf(now)) * MINUTES_A_DAY + start) * 60 - secondOf(now);
      soonest = std::min(soonest, left > 0 ? left : left + MINUTES_A_WEEK * 60);
    }
  return soonest;
}

const CalendarRow& calendarRow(std::string_view key) {
  // With no minutes it is never held, and being static it can be returned by reference.
  static const CalendarRow NEVER;
  const auto* row = findBy(tableRows<CalendarRow>("Activity/calendar.csv"), &CalendarRow::key, std::string(key));
  return row ? *row : NEVER;
}

Schedule checkOrdinaryActTime(const CalendarRow& row, const std::tm& now, bool runs) {
  Schedule schedule;
  const std::vector<int> starts = row.starts();
  std::vector<int> days = row.weekdays();
  // No start to compare with: the state follows `runs` alone, and entry stays -1.
  if (starts.empty() || !row.untimed.empty()) {
    schedule.state = runs ? SCHEDULE_RUNNING : SCHEDULE_WAITING;
    return schedule;
  }
  if (days.empty()) days = {dayOf(now)};
  bool isLast = true;  // from the last start of the week, or the day, to the first
  for (auto day = days.rbegin(); day != days.rend(); ++day) {
    for (int entry = int(starts.size()) - 1; entry >= 0; --entry) {
      const int since = ((dayOf(now) - *day) * MINUTES_A_DAY + minuteOf(now) - starts[size_t(entry)]) * 60;
      if (since >= 0 && runs) {
        schedule = {SCHEDULE_RUNNING, *day, entry, schedule.left};
        return schedule;
      }
      if (since > 0 && isLast) {
        schedule.state = SCHEDULE_OVER;
        return schedule;
      }
      // Going backwards, each earlier start still ahead replaces the later one. With starts at
      // 12:00 and 21:00, at 13:00 entry 1 stays, with left -28800.
      if (since <= 0) schedule = {SCHEDULE_WAITING, *day, entry, std::max(schedule.left, since)};
      isLast = false;
    }
  }
  return schedule;
}
