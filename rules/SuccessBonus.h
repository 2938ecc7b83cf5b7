/*
 * Describes activities that raise the chance of success, and tells whether one is on by handing
 * its schedule to the calendar's own check.
 */
#pragma once

#include "rules/Calendar.h"

// The activities in which works succeed more often.
struct opActiitiesIndex {
  enum { MagicStone = 31, Sacrifice = 32 };
};

enum ConfigServerEvent : int {
  MAGIC_STONE_SUCCESS_BEGIN = 1,
  MAGIC_STONE_SUCCESS_END,
  SACRIFICE_SUCCESS_BEGIN,
  SACRIFICE_SUCCESS_END
};

struct SuccessBonus {
  int index = 0;
  engine::Value days, times;
  int minutes = 0;
  ConfigServerEvent begins{}, ends{};
  FIELDS(index, days, times, minutes, begins, ends)

  bool isHeld(const std::tm& now) const {
    // The row lives for this call alone; index, begins and ends have no say in the answer.
    CalendarRow row;
    row.days = days;
    row.times = times;
    row.minutes = minutes;
    return row.isHeld(now);
  }
};
