// Which activities run.

#include "realm/calendar/Calendar.h"

#include <algorithm>

#include "realm/Days.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"

namespace realm {
namespace {

const std::vector<CalendarRow>& rows() { return tableRows<CalendarRow>("Activity/calendar.csv"); }

bool runs(Session& session, int index) {
  const CalendarRow* row = activityRow(index);
  const Calls::Entry* own = row ? valueAt(Calls::all(), row->key) : nullptr;
  return own && own->runs ? own->runs(session) : isHeld(session.realm, index);
}

// What the player was told last of the activities that wait for him.
struct Called {
  explicit Called(Session&) {}
  int64_t minute = 0;
  std::vector<ActivityCall> calls;
};

ActivityCall callOf(Session& session, const CalendarRow& row) {
  if (const Calls::Entry* own = valueAt(Calls::all(), row.key)) return own->of(session);
  const bool passes = !row.starts().empty();  // what is open all day can wait
  return {.waits = passes && session.part<Hero>().level >= row.limitLv && isHeld(session.realm, row.index)};
}

void tellCalls(Session& session) {
  std::vector<ActivityCall> calls;
  for (const CalendarRow& row : rows()) {
    if (row.window.empty() || contains(session.part<Hero>().closedFunctions, row.openIndex)) continue;
    calls.push_back(callOf(session, row));
    calls.back().index = row.index;
  }
  if (becomes(session.kept<Called>().calls, calls)) session.send(G2C_ACTIVITY_CALLS{calls});
}
const Welcome GREET(&tellCalls);
const Beat CALL(+[](Session& session) {  // nothing in the calendar begins or ends within a minute
  if (becomes(session.kept<Called>().minute, session.realm.now() / 60)) tellCalls(session);
});

const Answer STATES(+[](Session& session, const C2G_ACTIVITY_TIME_INFO& message) {
  G2C_ACTIVITY_TIME_INFO answer{.actIndexList = message.actIndexList};
  std::ranges::copy_if(message.actIndexList, std::back_inserter(answer.running),
                       [&](int32_t index) { return runs(session, index) || isBonusTime(session, index); });
  session.send(answer);
  tellCalls(session);
});

const std::vector<SuccessBonus>& bonuses() {
  static const auto rows = tableRows<SuccessBonus>("Activity/successBonus.csv");
  return rows;
}

// Which bonus times run, as the player knows. Of those that had begun before he came his client asks.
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

std::map<std::string, Calls::Entry, std::less<>>& Calls::all() {
  static std::map<std::string, Entry, std::less<>> every;
  return every;
}
ActivityCall Calls::toSignUp(Session& session, const char* key, int64_t until, bool isMissing) {
  const bool mayCome = session.part<Hero>().level >= calendarRow(key).limitLv;
  constexpr int SIGN_UP = -1;  // whoever has looked at it is still called when the thing itself begins
  return {.waits = mayCome && isMissing && until - session.realm.now() <= DAY, .round = SIGN_UP};
}

bool isBonusTime(Session& session, int index) {
  const SuccessBonus* bonus = findBy(bonuses(), &SuccessBonus::index, index);
  return bonus && bonus->isHeld(session.realm.localTime());
}

const CalendarRow* activityRow(int index) { return findBy(rows(), &CalendarRow::index, index); }

bool isHeld(const Realm& realm, int index) {
  const CalendarRow* row = activityRow(index);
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

int64_t lastStart(const Realm& realm, const CalendarRow& row) {
  std::vector<int> starts = row.starts();
  if (starts.empty()) starts = {0};
  int64_t last = 0;
  for (int day = 0; day <= 7; ++day)
    for (const int start : starts) {
      const int64_t began = timeOn(realm.today() - day, start);
      const bool isOver = began + row.minutes * 60 <= realm.now();
      if (isOver && row.isHeld(localTimeAt(began))) last = std::max(last, began);
    }
  return last;
}

bool isTooFar(const Realm& realm, int64_t start) {
  constexpr int64_t HOUR = 3600;
  return start - realm.now() > WEEK + HOUR;
}

int64_t weeklyStart(const Realm& realm, int day, int minuteOfDay, const std::function<int64_t(int64_t)>& endOf) {
  const std::tm now = realm.localTime();
  const int days = (day - now.tm_wday + 7) % 7;
  const int64_t today = (minuteOfDay - now.tm_hour * 60 - now.tm_min) * 60 - now.tm_sec;
  for (int64_t left = today + (days - 7) * DAY;; left += WEEK)
    if (const int64_t start = byTheClock(realm, left); endOf(start) > realm.now()) return start;
}

}  // namespace realm
