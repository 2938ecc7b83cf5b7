#include "rules/Warfare.h"

#include "rules/Tables.h"

// Those at home share a row of the calendar, a day each.
CalendarRow timesOf(WarfareKind kind) {
  using engine::Value;
  CalendarRow row = calendarRow("DOUJI");
  constexpr int FRIDAY = 5;
  const int day = kind == WARFARE_GLOBAL ? FRIDAY : entryOr(row.weekdays(), kind, 0);
  if (!day) return {};  // this calendar does not have it
  row.days = Value::list({day});
  if (kind == WARFARE_GLOBAL) row.times = Value::list({"21:00"});
  row.minutes = int((gamesOf(kind) * ConfigWuDou::game + ConfigWuDou::rest) / 60);
  return row;
}
