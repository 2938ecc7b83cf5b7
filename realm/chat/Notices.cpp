// What everybody in the realm is told: activities that begin, and now and then who leads the arena.

#include "realm/arena/Ladder.h"
#include "realm/calendar/Calendar.h"
#include "realm/people/Absence.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

constexpr int64_t NEWS_EVERY = 3600, FIRST_NEWS = 300;  // seconds
constexpr struct {
  int activity, notice;
} BEGINNINGS[] = {{1, RESULT_NOTICE_CHESTS},      {3, RESULT_NOTICE_MEAL},    {5, RESULT_NOTICE_THIEVES},
                  {6, RESULT_NOTICE_QUIZ},        {8, RESULT_NOTICE_SIEGE},   {11, RESULT_NOTICE_CAMP_WAR},
                  {7, RESULT_NOTICE_TEMPLE},      {15, RESULT_NOTICE_PALACE}, {16, RESULT_NOTICE_DEAD_FIELD},
                  {19, RESULT_NOTICE_SECRET_LAND}};

// Nobody is told of what he cannot take part in. An activity with a window is reached through the calendar.
bool mayTakePart(Session& session, const CalendarRow& row) {
  return session.part<Hero>().level >= row.limitLv &&
         (row.window.empty() || isFuncOpen(session, GuideFuncDefine::FIELD_FUNC_HUODONG));
}

struct Notices {
  // Whoever comes late hears of the contests of the week. What there is every day he can have tomorrow.
  explicit Notices(Session& session) : next(session.realm.seconds() + FIRST_NEWS) {
    for (const auto& [activity, notice] : BEGINNINGS) {
      const CalendarRow* row = activityRow(activity);
      running[activity] = row && !row->weekly && isHeld(session.realm, activity);
    }
  }
  std::map<int, bool> running;
  int64_t next;
};

const Beat TELL(+[](Session& session) {
  Notices& notices = session.kept<Notices>();
  for (const auto& [activity, notice] : BEGINNINGS) {
    const CalendarRow* row = activityRow(activity);
    const bool now = isHeld(session.realm, activity), begins = now && !notices.running[activity];
    notices.running[activity] = now;
    if (begins && mayTakePart(session, *row) && isNewTo(session, notice, 0, startNow(session.realm, *row)))
      session.result(notice);
  }
  if (session.realm.seconds() < notices.next) return;
  notices.next = session.realm.seconds() + NEWS_EVERY;
  if (!isFuncOpen(session, GuideFuncDefine::FIELD_FUNC_JINGJICHANG)) return;
  session.result(RESULT_NOTICE_ARENA, {session.realm.common().part<Ladder>().playerAt(session.realm, 1).name});
});

}  // namespace
}  // namespace realm
