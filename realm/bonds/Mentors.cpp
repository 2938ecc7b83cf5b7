// Teachers and pupils: those who live here teach the hero while he grows, and learn from him later. So do other
// players.

#include <algorithm>

#include "game/net/Mentor.h"
#include "realm/ByBeat.h"
#include "realm/Corrected.h"
#include "realm/EachDay.h"
#include "realm/aims/Deeds.h"
#include "realm/friend/Friends.h"
#include "realm/item/Prizes.h"
#include "realm/people/Absence.h"
#include "realm/people/Gone.h"
#include "realm/people/Heroes.h"
#include "realm/people/Replies.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "rules/Bonds.h"

namespace realm {
namespace {

// FIRST_REQUEST is set when a role is taken up, NEXT_REQUEST each time LIVE has looked for an
// asker, whether it found one or not.
constexpr int64_t FIRST_REQUEST = 3, NEXT_REQUEST = 90;  // seconds
constexpr size_t REQUESTS = 2;                           // that wait at a time

// One record serves both roles: `asked`, `teacher` and `taught` belong to the pupil, `pupils` and
// `requests` to the teacher. Status 0 means neither. Points and claimed prizes are kept apart for
// each role, so a grown pupil starts as a teacher with that role's own points.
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
  // Grows by the hero's own greetings as a pupil and goes back to 0 in learnFrom(). A teacher who
  // lives here has no record of his own, so teacherRecord() adds this to his value.
  int32_t taught = 0;          // points that the teacher has earned with the hero
  std::vector<int64_t> asked;  // to be his teacher
  std::vector<int64_t> pupils, requests;
  int64_t nextRequest = 0;
  int32_t allrespect = 0, dayCount = 0;
  int64_t day = 0;
  FIELDS(status, asPupil, asTeacher, teacher, taught, asked, pupils, requests, nextRequest, allrespect, dayCount, day)

  bool isPupil() const { return status == opTeacher::STATUS_STUDENT; }
  bool isTeacher() const { return status == opTeacher::STATUS_TEACHER; }
  // With status 0 this gives the pupil's growth, so the caller has to test the status where that
  // matters.
  Growth& growth() { return isTeacher() ? asTeacher : asPupil; }
  // The level limit binds pupils alone; for a teacher the points decide. Without a status nothing
  // can be claimed, which is why mentorship() must not clear it too early.
  bool mayClaim(const GrowConfig& prize, int level) {
    return status && growth().points >= prize.limit && (isTeacher() || level >= prize.levelLimit) &&
           !contains(growth().claimed, prize.index);
  }
};

// 90 seconds from now is the longest wait that is set here, so a stored time beyond that is
// brought back to it and cannot hold up the requests.
const Corrected REQUESTED(+[](Mentorship& own, int64_t now) { noLater(own.nextRequest, now + NEXT_REQUEST); });

// With the teacher at 0 the hero may ask again. The three lists hold bare ids, so whoever is gone
// has to be taken out of each of them.
const LetsGo SCHOOL(+[](Mentorship& own, const LetsGo::IsGone& isGone) {
  if (isGone(own.teacher)) own.teacher = 0;
  for (auto* all : {&own.pupils, &own.requests, &own.asked}) std::erase_if(*all, isGone);
});

// More than a getter: it also starts a new day's count and lets a grown pupil go. Code that takes
// session.part<Mentorship>() directly, as LIVE, MOLEST and PRIZE do, gets neither.
Mentorship& mentorship(Session& session) {
  Mentorship& own = session.part<Mentorship>();
  if (session.realm.isNewDay(own.day)) own.dayCount = 0;
  // Whoever has outgrown his school, has no teacher and has claimed what he earned is free to teach.
  const int level = session.part<Hero>().level;
  const auto waits = [&](const GrowConfig& prize) { return own.mayClaim(prize, level); };
  // A prize that can still be claimed keeps him a pupil: once the status is 0, mayClaim() refuses
  // everything and the prize would be lost to him.
  if (own.isPupil() && !own.teacher && level >= opTeacher::teacherLevel &&
      std::ranges::none_of(growPrizes(own.status), waits))
    own.status = 0;
  return own;
}

// What another player keeps; nothing of somebody who lives here.
Mentorship* keptBy(Realm& realm, int64_t id) {
  const std::string name = accountOf(realm, id);
  // The pointer leads into the other account's own part, so what is written through it holds even
  // while that player is away.
  return name.empty() ? nullptr : &realm.account(name).part<Mentorship>();
}

bool couldTeach(const Person& person) { return person.level >= opTeacher::teacherLevel; }
// The range runs from studentLevel() up to, but without, teacherLevel, as in become(). So nobody
// counts as both.
bool couldLearn(const Person& person) { return person.level >= opTeacher::studentLevel() && !couldTeach(person); }

// The players whom somebody who lives here teaches, also those who have long been away.
std::vector<std::string> playersTaughtBy(Realm& realm, int64_t teacher) {
  // Nobody who lives here keeps a list of pupils. It is gathered from the `teacher` that each
  // account names, so there is no second list that could disagree with it.
  std::vector<std::string> accounts;
  for (auto& [name, account] : realm.accounts())
    if (!name.empty() && account.part<Mentorship>().teacher == teacher) accounts.push_back(name);
  return accounts;
}

// Whoever stays away for a month, or is put out, has no place with him, but still finds him when he returns.
bool hasRoom(Realm& realm, int64_t teacher) {
  const auto learns = [&](const std::string& pupil) { return !isGone(realm, heroIdOf(pupil), A_MONTH); };
  // Counts only those who have not been gone for a month, while teacherRecord() names the others
  // too. So more names than places can be shown.
  return size_t(std::ranges::count_if(playersTaughtBy(realm, teacher), learns)) < opTeacher::pupils;
}

TeacherRecord teacherRecord(Session& session, const Person& person) {
  constexpr int A_LEVEL = 90, SCHOOLS = 7;
  TeacherRecord teacher;
  static_cast<PersonRecord&>(teacher) = person;
  // A player's worth is what he has earned as a teacher, and his pupils stand in his own list. Ids
  // that no longer lead to a person are passed over.
  if (const Mentorship* other = keptBy(session.realm, person.roleId)) {
    teacher.teacherValue = other->asTeacher.points;
    for (const int64_t id : other->pupils)
      if (const auto pupil = personOf(session.realm, id)) teacher.names.push_back(pupil->roleName);
    return teacher;
  }
  if (!couldTeach(person)) return teacher;
  // Worth by level alone: 90 at teacherLevel itself, 270 two levels above it. What players have
  // earned with him comes on top.
  teacher.teacherValue = A_LEVEL * (person.level - opTeacher::teacherLevel + 1);
  for (const std::string& name : playersTaughtBy(session.realm, person.roleId)) {
    Account& pupil = session.realm.account(name);
    teacher.teacherValue += pupil.part<Mentorship>().taught;
    teacher.names.push_back(pupil.part<Hero>().name);
  }
  // Pupils who live here are not stored but follow from the ids: 15 and 22 both leave 1 when
  // divided by 7, so they belong together whenever this is asked. Players were added before, so
  // they are not crowded out.
  for (const auto& [id, pupil] : residents(session.realm))  // others leave a place free for a player
    if (couldLearn(pupil) && id % SCHOOLS == person.roleId % SCHOOLS && teacher.names.size() + 1 < opTeacher::pupils)
      teacher.names.push_back(pupil.roleName);
  return teacher;
}

const ByBeat<G2C_TEACHER_STATUS> STATUS_OF_BOTH;
// queryType tells the two lists apart: requests go out as STATUS_STUDENT, teachers under the type
// that was asked for.
const ByBeat<G2C_TEACHER_QUERY_LIST> LISTS(&G2C_TEACHER_QUERY_LIST::queryType);

// Goes through mentorship(), so sending the status can itself change it: this is where a grown
// pupil is let go and reads of it in the same message.
void sendStatus(Session& session) {
  Mentorship& own = mentorship(session);
  G2C_TEACHER_STATUS message{.status = own.status, .applyList = own.asked, .allrespect = own.allrespect};
  if (own.isTeacher()) message.teacherLevel = opTeacher::levelOf(own.asTeacher.points);
  message.grow = {.totalCount = own.growth().points,
                  .dayCount = own.dayCount,
                  .dayMaxCount = own.isTeacher() ? opTeacher::teacherLimit : opTeacher::stduentLimit,
                  .getPrizeList = own.growth().claimed};
  if (const auto teacher = personOf(session.realm, own.teacher)) message.teacher = teacherRecord(session, *teacher);
  for (const int64_t id : own.pupils) {
    const auto person = personOf(session.realm, id);
    // Left out of the message only; the id stays in the list until SCHOOL takes it out.
    if (!person) continue;
    static_cast<PersonRecord&>(message.pupils.emplace_back()) = *person;
    message.pupils.back().force = person->combateForce;
  }
  session.send(message);
}
const Asked<C2G_TEACHER_CHECKSTATUS, C2G_TEACHER_INFO> STATUS(&sendStatus);

// Who would like to learn from the hero.
void sendRequests(Session& session) {
  G2C_TEACHER_QUERY_LIST message{.queryType = opTeacher::STATUS_STUDENT};
  for (const int64_t id : mentorship(session).requests)
    if (const auto person = personOf(session.realm, id)) message.list.push_back(teacherRecord(session, *person));
  session.send(message);
}

// Whom the hero could ask to teach him.
void sendTeachers(Session& session, int type) {
  // A player has to have chosen to teach, while for those who live here the level is enough. The
  // hero himself is not listed.
  G2C_TEACHER_QUERY_LIST message{.queryType = type};
  for (auto& [name, account] : session.realm.accounts())
    if (name != session.name && account.part<Mentorship>().isTeacher())
      message.list.push_back(teacherRecord(session, heroOf(session.realm, name)));
  for (const auto& [id, person] : residents(session.realm))
    if (couldTeach(person)) message.list.push_back(teacherRecord(session, person));
  // Those online come first, then the higher level by points. The sort is stable, so among equals
  // the players, who were added first, stay ahead of those who live here.
  std::ranges::stable_sort(message.list, std::greater(), [](const TeacherRecord& teacher) {
    return std::pair(teacher.isOnline, opTeacher::levelOf(teacher.teacherValue));
  });
  session.send(message);
}

// Does nothing when the player is not here. The change must therefore already stand in his record,
// where he finds it later.
void tell(Realm& realm, int64_t id, void (*send)(Session&)) {
  if (Session* player = sessionOf(realm, id)) send(*player);
}
// The hero parts from his teacher or from a pupil. Both read of it.
void partFrom(Session& session, int64_t id) {
  if (const auto person = personOf(session.realm, id)) session.result(RESULT_TEACHER_PARTED, {person->roleName});
  tellHero(session.realm, id, RESULT_TEACHER_PARTED, {session.part<Hero>().name});
}

const Answer LIST(+[](Session& session, const C2G_TEACHER_QUERY_LIST& message) {
  // Without a role there is no list to show. Any type other than STATUS_STUDENT gets the teachers
  // and is sent back as it came.
  if (!session.part<Mentorship>().status) return;
  message.queryType == opTeacher::STATUS_STUDENT ? sendRequests(session) : sendTeachers(session, message.queryType);
});

// `from` is included, `until` is not. mentorship() comes first, so that a pupil who has just
// outgrown his school is free before his status is tested.
void become(Session& session, int status, int from, int until) {
  Mentorship& own = mentorship(session);
  const int level = session.part<Hero>().level;
  if (own.status) return sendStatus(session);
  if (level < from || level >= until) return session.result(RESULT_TEACHER_LEVEL);
  own.status = status;
  // Three seconds, so that a new teacher soon has his first asker. A pupil gets the time too, but
  // LIVE does not read it for him.
  own.nextRequest = session.realm.now() + FIRST_REQUEST;
  sendStatus(session);
}
const Answer BE_PUPIL(+[](Session& session, const C2G_TEACHER_CANBESTUDENT&) {
  become(session, opTeacher::STATUS_STUDENT, opTeacher::studentLevel(), opTeacher::teacherLevel);
});
// Starts at the level where BE_PUPIL stops, so that a level fits one role and not both; INT32_MAX
// leaves it open above.
const Answer BE_TEACHER(+[](Session& session, const C2G_TEACHER_CANBETEACHER&) {
  become(session, opTeacher::STATUS_TEACHER, opTeacher::teacherLevel, INT32_MAX);
});

// sendStatus() passes through mentorship(), which sets dayCount back. MOLEST reads the count
// without doing so and relies on this.
const EachDay GREET(&sendStatus);
const Welcome REQUESTS_WAIT([](Session& session) {
  if (!mentorship(session).requests.empty()) sendRequests(session);
});

// --- the pupil's side

void learnFrom(Session& session, const Person& teacher) {
  // Runs in the pupil's session, whoever the teacher is. Clearing `asked` settles his other
  // questions: LESSONS and refuse() both look there first and then do nothing.
  Mentorship& own = mentorship(session);
  own.teacher = teacher.roleId;
  own.taught = 0;
  own.asked.clear();
  session.result(RESULT_TEACHER_FOUND, {teacher.roleName});
  sendStatus(session);
}

const Reply LESSONS(
    "lessons", +[](Session& session, const Question& question) {
      Mentorship& asking = mentorship(session);
      const auto person = personOf(session.realm, question.whom);
      // The answer comes later than the question, so everything is tested again: he may have found
      // a teacher or given up his role meanwhile.
      if (!person || !asking.isPupil() || asking.teacher || !contains(asking.asked, person->roleId)) return;
      if (hasRoom(session.realm, person->roleId) && !isBlocked(session, person->roleId))
        return learnFrom(session, *person);
      std::erase(asking.asked, person->roleId);
      session.result(RESULT_TEACHER_REFUSED, {person->roleName});
      sendStatus(session);
    });
// Older realms forgot, as the hero left, that somebody had yet to answer him. So these are asked again.
const Welcome ASKED_BEFORE([](Session& session) {
  // Asking twice does no harm: the first answer takes the id out of `asked`, and a second one
  // finds it missing and ends there.
  for (const int64_t id : session.part<Mentorship>().asked)
    if (isResident(id)) LESSONS.to(session, {.whom = id});
});

// A teacher who is a player looks through his requests himself.
const Answer ASK(+[](Session& session, const C2G_TEACHER_ASK& message) {
  Mentorship& own = mentorship(session);
  const auto person = personOf(session.realm, message.id);
  if (!own.isPupil() || own.teacher || !person) return sendStatus(session);
  if (refuseBlocked(session, *person)) return;
  Mentorship* other = keptBy(session.realm, message.id);
  // The whole `||` belongs to the second branch. A player is judged by the role he has chosen,
  // others by their level, and strangers do not teach.
  if (other ? !other->isTeacher() : !couldTeach(*person) || isStranger(message.id))
    return session.result(RESULT_TEACHER_NOT, {person->roleName});
  // Being blocked reads like a plain refusal.
  if (isBlockedBy(session, message.id)) return session.result(RESULT_TEACHER_REFUSED, {person->roleName});
  // Someone who lives here answers by himself and has to be online. A player may be away, as the
  // request waits in his record.
  if (!other && !person->isOnline) return session.result(RESULT_TEAM_OFFLINE, {person->roleName});
  if (!contains(own.asked, message.id)) own.asked.push_back(message.id);
  session.result(RESULT_TEACHER_ASKED, {person->roleName});
  sendStatus(session);
  // Between players the question stands on both sides, in `asked` here and in `requests` there.
  // refuse() needs the first, ANSWER the second.
  if (other) {
    if (!contains(other->requests, heroId(session))) other->requests.push_back(heroId(session));
    return tell(session.realm, message.id, &sendRequests);
  }
  // Must come after the id was put into `asked`, because LESSONS drops an answer to a question it
  // does not find there.
  LESSONS.to(session, {.whom = message.id});
});

const Answer LEAVE(+[](Session& session, const C2G_TEACHER_LEAVE&) {
  // Taken out before anything is sent, so that the status already shows him without a teacher.
  const int64_t id = std::exchange(mentorship(session).teacher, 0);
  partFrom(session, id);
  sendStatus(session);
  // A teacher who lives here has nothing to undo: his pupils are gathered from the field that was
  // just cleared.
  if (Mentorship* other = keptBy(session.realm, id)) {
    std::erase(other->pupils, heroId(session));
    tell(session.realm, id, &sendStatus);
  }
});

// --- the teacher's side

// False when somebody else was faster.
bool teach(Session& session, int64_t id) {
  // Someone who lives here keeps no record and so always accepts. For a player his own record
  // decides, since another teacher may have answered first.
  Mentorship* pupil = keptBy(session.realm, id);
  if (!pupil) return true;
  if (!pupil->isPupil() || pupil->teacher) return false;
  const Person teacher = *personOf(session.realm, heroId(session));
  // A pupil who is here learns of it in his own session. Otherwise his record is changed directly
  // and the news left for him.
  if (Session* player = sessionOf(session.realm, id)) return learnFrom(*player, teacher), true;
  pupil->teacher = teacher.roleId;
  pupil->asked.clear();
  tellHero(session.realm, id, RESULT_TEACHER_FOUND, {teacher.roleName});
  return true;
}
void refuse(Session& session, int64_t id) {
  Mentorship* pupil = keptBy(session.realm, id);
  // The count that std::erase returns tells whether he was still waiting for this answer. If not,
  // he hears nothing.
  if (!pupil || !std::erase(pupil->asked, heroId(session))) return;
  tell(session.realm, id, &sendStatus);
  tellHero(session.realm, id, RESULT_TEACHER_REFUSED, {session.part<Hero>().name});
}

const Answer ANSWER(+[](Session& session, const C2G_TEACHER_ANSWER& message) {
  Mentorship& own = mentorship(session);
  if (!own.isTeacher()) return;
  // Who has blocked his teacher since he asked no longer means it.
  if (isBlockedBy(session, message.id) && std::erase(own.requests, message.id)) refuse(session, message.id);
  // The request can be gone because it was already accepted. Then saying yes once more is no
  // error, and the list is merely sent again.
  if (!contains(own.requests, message.id)) {
    if (message.result && !contains(own.pupils, message.id)) session.result(RESULT_REQUEST_GONE);
    return sendRequests(session);
  }
  // The request stays in the list, so he can still accept it once a place is free.
  if (message.result && own.pupils.size() >= opTeacher::pupils)
    return session.result(RESULT_TEACHER_FULL, {std::to_string(opTeacher::pupils)});
  std::erase(own.requests, message.id);
  const auto person = personOf(session.realm, message.id);
  if (!message.result) {
    refuse(session, message.id);
  } else if (person) {
    own.pupils.push_back(message.id);  // the new pupil hears at once how many there are
    const bool learns = teach(session, message.id);
    // Takes back the id that was pushed just above, as teach() adds nothing to this list.
    if (!learns) own.pupils.pop_back();
    session.result(learns ? RESULT_TEACHER_PUPIL : RESULT_TEACHER_TAKEN, {person->roleName});
    if (learns) sendStatus(session);
  }
  sendRequests(session);
});

const Answer KICKOUT(+[](Session& session, const C2G_TEACHER_KICKOUT& message) {
  // Nothing erased means that he was no pupil of his, and then nobody's record may be touched.
  if (!std::erase(mentorship(session).pupils, message.id)) return;
  partFrom(session, message.id);
  sendStatus(session);
  if (Mentorship* pupil = keptBy(session.realm, message.id)) {
    pupil->teacher = 0;
    tell(session.realm, message.id, &sendStatus);
  }
});

const Beat LIVE(+[](Session& session) {
  Mentorship& own = session.part<Mentorship>();
  if (!own.isTeacher() || own.pupils.size() >= opTeacher::pupils || own.requests.size() >= REQUESTS ||
      session.realm.now() < own.nextRequest)
    return;
  // Set before the search, so that it is not repeated at each beat while nobody suitable is found.
  own.nextRequest = session.realm.now() + NEXT_REQUEST;
  const int64_t asker = anyAsker(session, [&](const Person& person) {
    return couldLearn(person) && !contains(own.pupils, person.roleId) && !contains(own.requests, person.roleId);
  });
  if (!asker) return;
  own.requests.push_back(asker);
  sendRequests(session);
});

// --- what both earn

const Answer MOLEST(+[](Session& session, const C2G_TEACHER_MOLEST& message) {
  Mentorship& own = mentorship(session);
  // The first test matters for a pupil without a teacher: his `teacher` is 0 and would otherwise
  // match an id of 0.
  const bool bound = own.isPupil() ? own.teacher && own.teacher == message.id : contains(own.pupils, message.id);
  if (!own.status || !bound) return;
  if (own.dayCount >= (own.isTeacher() ? opTeacher::teacherLimit : opTeacher::stduentLimit))
    return session.result(RESULT_TEACHER_DAY);
  // The greeting uses up the day's count of the one who greets. The other earns the same points
  // without losing one of his own.
  ++own.dayCount;
  tell(session, Deed::Greeting);
  own.growth().points += opTeacher::greeting;
  own.isTeacher() ? ++own.allrespect : own.taught += opTeacher::greeting;
  if (Mentorship* other = keptBy(session.realm, message.id)) {
    other->growth().points += opTeacher::greeting;
    if (other->isTeacher()) ++other->allrespect;
    tell(session.realm, message.id, &sendStatus);
    tellHero(session.realm, message.id, RESULT_TEACHER_GREETED,
             {session.part<Hero>().name, std::to_string(opTeacher::greeting)});
  }
  session.result(RESULT_TEACHER_GREETED,
                 {personOf(session.realm, message.id)->roleName, std::to_string(opTeacher::greeting)});
  // He still has a teacher here. mentorship() lets him go only once they have parted, so this
  // tells him that the time has come.
  if (own.isPupil() && own.growth().claimed.size() == growPrizes(own.status).size() &&
      session.part<Hero>().level >= opTeacher::teacherLevel)
    session.result(RESULT_TEACHER_GROWN);
  sendStatus(session);
});

const Answer PRIZE(+[](Session& session, const C2G_TEACHER_PRIZE& message) {
  Mentorship& own = mentorship(session);
  // An index counts within the table of the present role, just as the claimed ones are kept by
  // role. An unknown index finds nothing and is refused.
  const GrowConfig* prize = findBy(growPrizes(own.status), &GrowConfig::index, message.index);
  if (!prize || !own.mayClaim(*prize, session.part<Hero>().level)) return session.result(RESULT_TEACHER_PRIZE);
  own.growth().claimed.push_back(message.index);
  award(session, prize->prizeList);
  // After a grown pupil's last prize, and if he has no teacher, this also frees him to teach.
  sendStatus(session);
});

}  // namespace
}  // namespace realm
