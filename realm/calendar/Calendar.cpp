// Which activities run.

#include "realm/calendar/Calendar.h"

#include <algorithm>

#include "game/net/Calendar.h"
#include "realm/puzzlePalace/PuzzlePalace.h"
#include "rules/Tables.h"

namespace realm {
namespace {

bool mayCome(Session& session, int index) {
  return index == calendarRow("PUZZLEPALACE").index ? mayEnterPalace(session) : isHeld(session.realm, index);
}

const Answer STATES(+[](Session& session, const C2G_ACTIVITY_TIME_INFO& message) {
  G2C_ACTIVITY_TIME_INFO answer{.actIndexList = message.actIndexList};
  std::ranges::copy_if(message.actIndexList, std::back_inserter(answer.running),
                       [&](int32_t index) { return mayCome(session, index) || isBonusTime(session, index); });
  session.send(answer);
});

const std::vector<SuccessBonus>& bonuses() {
  static const auto rows = tableRows<SuccessBonus>("Activity/successBonus.csv");
  return rows;
}

// What a player has heard of: who comes later asks.
struct Heard {
  explicit Heard(Session& session) {
    for (const SuccessBonus& bonus : bonuses()) running[bonus.index] = isBonusTime(session, bonus.index);
  }
  std::map<int, bool> running;
};

// When the players' clocks have gone on by so many seconds: summer time may begin or end until then.
int64_t byTheClock(const Realm& realm, int64_t seconds) {
  std::tm local = realm.localTime();
  local.tm_min += int(seconds / 60);  // many seconds would count as time that really passes
  local.tm_sec += int(seconds % 60);
  local.tm_isdst = -1;
  return std::mktime(&local);
}

const Beat TELL(+[](Session& session) {
  for (const SuccessBonus& bonus : bonuses()) {
    const bool runs = isBonusTime(session, bonus.index);
    if (becomes(session.kept<Heard>().running[bonus.index], runs))
      session.send(G2C_SERVER_EVENT{runs ? bonus.begins : bonus.ends});
  }
});

}  // namespace

bool isBonusTime(Session& session, int index) {
  const SuccessBonus* bonus = findBy(bonuses(), &SuccessBonus::index, index);
  return bonus && bonus->isHeld(session.realm.localTime());
}

bool isHeld(const Realm& realm, int index) {
  const CalendarRow* row = findBy(tableRows<CalendarRow>("Activity/calendar.csv"), &CalendarRow::index, index);
  return row && row->isHeld(realm.localTime());
}

int64_t startNow(const Realm& realm, const CalendarRow& row) {
  const int since = row.since(realm.localTime());
  return since < 0 ? 0 : byTheClock(realm, -since);
}

int64_t nextStart(const Realm& realm, const CalendarRow& row) {
  if (row.starts().empty() && !row.minutes) return realm.now() + 2 * WEEK;  // never held: it does not come nearer
  const int64_t start = startNow(realm, row);
  return start ? start : byTheClock(realm, row.until(realm.localTime()));
}

int64_t weeklyStart(const Realm& realm, int day, int minuteOfDay, int64_t lasts) {
  const std::tm now = realm.localTime();
  const int days = (day - now.tm_wday + 7) % 7;
  const int64_t left = days * DAY + (minuteOfDay - now.tm_hour * 60 - now.tm_min) * 60 - now.tm_sec;
  if (left - WEEK > -lasts) return byTheClock(realm, left - WEEK);
  return byTheClock(realm, left > -lasts ? left : left + WEEK);
}

}  // namespace realm
