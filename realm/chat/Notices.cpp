// What everybody in the realm is told: activities that begin, and now and then who leads the arena.

#include "realm/arena/Ladder.h"
#include "rules/Calendar.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int64_t NEWS_EVERY = 900;  // seconds
constexpr struct {
  int activity, notice;
} BEGINNINGS[] = {{6, RESULT_NOTICE_QUIZ}, {8, RESULT_NOTICE_SIEGE}, {11, RESULT_NOTICE_CAMP_WAR}};

bool runs(Session& session, int activity) {
  static const auto rows = tableRows<CalendarRow>("Activity/calendar.csv");
  const CalendarRow* row = findBy(rows, &CalendarRow::index, activity);
  return row && row->isHeld(session.realm.localTime());
}

struct Notices {
  explicit Notices(Session& session) : next(session.realm.now() + NEWS_EVERY / 3) {
    for (const auto& [activity, notice] : BEGINNINGS) running[activity] = runs(session, activity);
  }
  std::map<int, bool> running;
  int64_t next;
};

const Beat TELL(+[](Session& session) {
  Notices& notices = session.kept<Notices>();
  for (const auto& [activity, notice] : BEGINNINGS) {
    const bool now = runs(session, activity);
    if (!std::exchange(notices.running[activity], now) && now) session.result(notice);
  }
  if (session.realm.now() < notices.next) return;
  notices.next = session.realm.now() + NEWS_EVERY;
  session.result(RESULT_NOTICE_ARENA, {session.realm.common().part<Ladder>().playerAt(1).name});
});

}  // namespace
}  // namespace realm
