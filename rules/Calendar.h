#pragma once

#include <ctime>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Value.h"
#include "launch/framework/Fields.h"

// A row of the calendar of activities.
struct CalendarRow {
  std::string key;
  int index = 0;
  bool weekly = false;
  std::string picture, title, content, introduction;
  engine::Value days, times;  // 0 is Sunday; "21:30-22:00", of which the start counts
  std::string untimed;
  int minutes = 0;
  std::string openIndex;
  int limitLv = 0;
  std::string window, tips;
  FIELDS(key, index, weekly, picture, title, content, introduction, days, times, untimed, minutes, openIndex, limitLv,
         window, tips)

  std::vector<int> weekdays() const;    // 1 Monday to 7 Sunday; none: every day
  std::vector<int> starts() const;      // minutes of the day
  int since(const std::tm& now) const;  // seconds since it began; below zero while it is not held
  int until(const std::tm& now) const;  // seconds until it begins again; 0 while it is held
  bool isHeld(const std::tm& now) const { return since(now) >= 0; }
};

int secondOf(const std::tm& now);  // since midnight

// A row of Activity/calendar.csv by its key there.
const CalendarRow& calendarRow(std::string_view key);

enum ScheduleState : int { SCHEDULE_OVER = 1, SCHEDULE_WAITING, SCHEDULE_RUNNING };

struct Schedule {
  static constexpr int NEVER = -7 * 86400;
  ScheduleState state = SCHEDULE_WAITING;
  int day = 0, entry = -1;  // of the start that runs, or comes next; none: -1
  int left = NEVER;         // seconds below zero until the next start
};
// Only the server knows what runs; the times tell the rest.
Schedule checkOrdinaryActTime(const CalendarRow& row, const std::tm& now, bool runs);
