// Teachers and pupils: those who live here teach the hero while he grows, and learn from him later.

#include <algorithm>

#include "game/net/Mentor.h"
#include "realm/friend/Friends.h"
#include "realm/item/Prizes.h"
#include "realm/people/People.h"
#include "realm/role/Hero.h"
#include "rules/Bonds.h"

namespace realm {
namespace {

constexpr int64_t FIRST_REQUEST = 3, NEXT_REQUEST = 90;  // seconds
constexpr size_t REQUESTS = 2;                           // that wait at a time

struct Mentorship {
  static constexpr auto NAME = "mentorship";
  struct Growth {
    int32_t points = 0;
    std::vector<int32_t> claimed;
    FIELDS(points, claimed)
  };
  int32_t status = 0;
  Growth asPupil, asTeacher;
  int64_t teacher = 0;
  int32_t taught = 0;          // points that he has earned with the hero
  std::vector<int64_t> asked;  // to be his teacher
  std::vector<int64_t> pupils, requests;
  int64_t nextRequest = 0;
  int32_t allrespect = 0, dayCount = 0;
  int64_t day = 0;
  FIELDS(status, asPupil, asTeacher, teacher, taught, asked, pupils, requests, nextRequest, allrespect, dayCount, day)

  bool isPupil() const { return status == opTeacher::STATUS_STUDENT; }
  bool isTeacher() const { return status == opTeacher::STATUS_TEACHER; }
  Growth& growth() { return isTeacher() ? asTeacher : asPupil; }
};

Mentorship& mentorship(Session& session) {
  Mentorship& own = session.part<Mentorship>();
  if (session.realm.isNewDay(own.day)) own.dayCount = 0;
  // Whoever has outgrown his school and has no teacher is free to teach.
  if (own.isPupil() && !own.teacher && session.part<Hero>().level >= opTeacher::teacherLevel) own.status = 0;
  return own;
}

bool couldTeach(const Person& person) { return person.level >= opTeacher::teacherLevel; }
bool couldLearn(const Person& person) { return person.level >= opTeacher::studentLevel && !couldTeach(person); }

TeacherRecord teacherRecord(Session& session, const Person& person) {
  constexpr int A_LEVEL = 90, SCHOOLS = 7;
  const Mentorship& own = session.part<Mentorship>();
  TeacherRecord teacher;
  static_cast<PersonRecord&>(teacher) = person;
  if (!couldTeach(person)) return teacher;
  teacher.teacherValue = A_LEVEL * (person.level - opTeacher::teacherLevel + 1);
  for (const auto& [id, pupil] : people())
    if (couldLearn(pupil) && id % SCHOOLS == person.roleId % SCHOOLS && teacher.names.size() + 1 < opTeacher::pupils)
      teacher.names.push_back(pupil.roleName);
  if (own.teacher != person.roleId) return teacher;
  teacher.teacherValue += own.taught;
  teacher.names.push_back(session.part<Hero>().name);
  return teacher;
}

void sendStatus(Session& session) {
  Mentorship& own = mentorship(session);
  G2C_TEACHER_STATUS message{.status = own.status, .applyList = own.asked, .allrespect = own.allrespect};
  message.grow = {.totalCount = own.growth().points,
                  .dayCount = own.dayCount,
                  .dayMaxCount = own.isTeacher() ? opTeacher::teacherLimit : opTeacher::stduentLimit,
                  .getPrizeList = own.growth().claimed};
  if (const Person* teacher = valueAt(people(), own.teacher)) message.teacher = teacherRecord(session, *teacher);
  for (const int64_t id : own.pupils) {
    const Person& person = people().at(id);
    static_cast<PersonRecord&>(message.pupils.emplace_back()) = person;
    message.pupils.back().force = person.combateForce;
  }
  session.send(message);
}
const Welcome GREET(&sendStatus);
const Answer STATUS(+[](Session& session, const C2G_TEACHER_CHECKSTATUS&) { sendStatus(session); });
const Answer INFO(+[](Session& session, const C2G_TEACHER_INFO&) { sendStatus(session); });

void sendList(Session& session, int type) {
  G2C_TEACHER_QUERY_LIST message{.queryType = type};
  const Mentorship& own = mentorship(session);
  for (const auto& [id, person] : people())
    if (type == opTeacher::STATUS_TEACHER ? couldTeach(person) : contains(own.requests, id))
      message.list.push_back(teacherRecord(session, person));
  session.send(message);
}
const Answer LIST(+[](Session& session, const C2G_TEACHER_QUERY_LIST& message) {
  if (session.part<Mentorship>().status) sendList(session, message.queryType);
});

void become(Session& session, int status, int from, int until) {
  Mentorship& own = mentorship(session);
  const int level = session.part<Hero>().level;
  if (own.status || level < from || level >= until) return session.result(RESULT_TEACHER_LEVEL);
  own.status = status;
  own.nextRequest = session.realm.now() + FIRST_REQUEST;
  sendStatus(session);
}
const Answer BE_PUPIL(+[](Session& session, const C2G_TEACHER_CANBESTUDENT&) {
  become(session, opTeacher::STATUS_STUDENT, opTeacher::studentLevel, opTeacher::teacherLevel);
});
const Answer BE_TEACHER(+[](Session& session, const C2G_TEACHER_CANBETEACHER&) {
  become(session, opTeacher::STATUS_TEACHER, opTeacher::teacherLevel, INT32_MAX);
});

// --- the pupil's side

const Answer ASK(+[](Session& session, const C2G_TEACHER_ASK& message) {
  Mentorship& own = mentorship(session);
  const Person* person = valueAt(people(), message.id);
  if (!own.isPupil() || own.teacher || !person || !couldTeach(*person) || contains(own.asked, message.id)) return;
  own.asked.push_back(message.id);
  session.result(RESULT_TEACHER_ASKED, {person->roleName});
  sendStatus(session);
  if (!person->isOnline) return;
  later(session, [&session, person] {
    Mentorship& asking = mentorship(session);
    if (!asking.isPupil() || asking.teacher || !contains(asking.asked, person->roleId)) return;
    asking.teacher = person->roleId;
    asking.taught = 0;
    asking.asked.clear();
    session.result(RESULT_TEACHER_FOUND, {person->roleName});
    sendStatus(session);
  });
});

const Answer LEAVE(+[](Session& session, const C2G_TEACHER_LEAVE&) {
  const Person* teacher = valueAt(people(), std::exchange(mentorship(session).teacher, 0));
  if (teacher) session.result(RESULT_TEACHER_PARTED, {teacher->roleName});
  sendStatus(session);
});

// --- the teacher's side

const Answer ANSWER(+[](Session& session, const C2G_TEACHER_ANSWER& message) {
  Mentorship& own = mentorship(session);
  if (!own.isTeacher() || !contains(own.requests, message.id)) return;
  if (message.result && own.pupils.size() >= opTeacher::pupils)
    return session.result(RESULT_TEACHER_FULL, {std::to_string(opTeacher::pupils)});
  std::erase(own.requests, message.id);
  if (message.result) {
    own.pupils.push_back(message.id);
    session.result(RESULT_TEACHER_PUPIL, {people().at(message.id).roleName});
    sendStatus(session);
  }
  sendList(session, opTeacher::STATUS_STUDENT);
});

const Answer KICKOUT(+[](Session& session, const C2G_TEACHER_KICKOUT& message) {
  if (!std::erase(mentorship(session).pupils, message.id)) return;
  session.result(RESULT_TEACHER_PARTED, {people().at(message.id).roleName});
  sendStatus(session);
});

const Beat LIVE(+[](Session& session) {
  Mentorship& own = session.part<Mentorship>();
  if (!own.isTeacher() || own.pupils.size() >= opTeacher::pupils || own.requests.size() >= REQUESTS ||
      session.realm.now() < own.nextRequest)
    return;
  own.nextRequest = session.realm.now() + NEXT_REQUEST;
  std::vector<int64_t> free;
  for (const auto& [id, person] : people())
    if (person.isOnline && couldLearn(person) && !contains(own.pupils, id) && !contains(own.requests, id) &&
        !isBlocked(session, id))
      free.push_back(id);
  if (free.empty()) return;
  own.requests.push_back(free[session.realm.random() % free.size()]);
  sendList(session, opTeacher::STATUS_STUDENT);
});

// --- what both earn

const Answer MOLEST(+[](Session& session, const C2G_TEACHER_MOLEST& message) {
  Mentorship& own = mentorship(session);
  const bool bound = own.isPupil() ? own.teacher && own.teacher == message.id : contains(own.pupils, message.id);
  if (!own.status || !bound) return;
  if (own.dayCount >= (own.isTeacher() ? opTeacher::teacherLimit : opTeacher::stduentLimit))
    return session.result(RESULT_TEACHER_DAY);
  ++own.dayCount;
  own.growth().points += opTeacher::greeting;
  own.isTeacher() ? ++own.allrespect : own.taught += opTeacher::greeting;
  session.result(RESULT_TEACHER_GREETED, {people().at(message.id).roleName, std::to_string(opTeacher::greeting)});
  sendStatus(session);
});

const Answer PRIZE(+[](Session& session, const C2G_TEACHER_PRIZE& message) {
  Mentorship& own = mentorship(session);
  const GrowConfig* prize = findBy(growPrizes(own.status), &GrowConfig::index, message.index);
  if (!own.status || !prize || contains(own.growth().claimed, message.index) || own.growth().points < prize->limit ||
      session.part<Hero>().level < prize->levelLimit)
    return session.result(RESULT_TEACHER_PRIZE);
  own.growth().claimed.push_back(message.index);
  award(session, prizesOf(prize->prizeList));
  sendStatus(session);
});

}  // namespace
}  // namespace realm
