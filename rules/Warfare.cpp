#include "rules/Warfare.h"

// Those at home share a row of the calendar, a day each.
CalendarRow timesOf(WarfareKind kind) {
  using engine::Value;
  CalendarRow row = calendarRow("DOUJI");
  constexpr int FRIDAY = 5;
  row.days = Value::list({kind == WARFARE_GLOBAL ? FRIDAY : row.weekdays().at(size_t(kind))});
  if (kind == WARFARE_GLOBAL) row.times = Value::list({"21:00"});
  row.minutes = int((gamesOf(kind) * ConfigWuDou::game + ConfigWuDou::rest) / 60);
  return row;
}
