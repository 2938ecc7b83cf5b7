// Which activities run. Those that nobody holds yet never do.

#include "rules/Calendar.h"

#include "game/net/Calendar.h"
#include "realm/Realm.h"
#include "realm/Tables.h"

namespace realm {
namespace {

const Answer STATES(+[](Session& session, const C2G_ACTIVITY_TIME_INFO& message) {
  static const auto rows = rowsBy(&CalendarRow::index, shippedRows<CalendarRow>("Activity/calendar.csv"));
  G2C_ACTIVITY_TIME_INFO answer;
  for (const int32_t index : message.actIndexList)
    if (const CalendarRow* row = valueAt(rows, index))
      if (row->isHeld(session.realm.localTime())) answer.running.push_back(index);
  session.send(answer);
});

}  // namespace
}  // namespace realm
