#include "rules/Warfare.h"

#include "rules/Tables.h"

// The tournaments at home share a row of the calendar, a day each.
CalendarRow timesOf(WarfareKind kind) {
  const bool global = kind == WARFARE_GLOBAL;
  CalendarRow row = calendarRow(global ? ConfigWuDou::globalCalendar : ConfigWuDou::calendar);
  const int day = entryOr(row.weekdays(), global ? 0 : kind, 0);
  if (!day || row.starts().empty()) return {};  // this calendar does not have it
  row.days = engine::Value::list({day});
  row.minutes = int((gamesOf(kind) * ConfigWuDou::game + ConfigWuDou::rest) / 60);
  return row;
}
