/*
 * Turns the server's word on the bond of teacher and pupil into answers: who may greet, which
 * reward is due, whom the hero may ask. The requests change nothing here; own_ and list_ are
 * replaced only when a message arrives, and an event follows.
 */
#include "game/logic/bonds/TeacherSystem.h"

#include "game/logic/guide/GuideSystem.h"
#include "game/net/GameNetDispatcher.h"

ON_SERVER_MESSAGE(G2C_TEACHER_STATUS, passTo<TeacherSystem>);
ON_SERVER_MESSAGE(G2C_TEACHER_QUERY_LIST, passTo<TeacherSystem>);

namespace {

// An untold status counts as 0, for which no reward waits.
const Waits PRIZE(TEACHER_PRIZE_TIPS, [] {
  const TeacherSystem& school = TeacherSystem::getInstance();
  const int status = school.getIDStatus().value_or(0);
  return status && std::ranges::any_of(growPrizes(status), [&school](const GrowConfig& prize) {
           return school.getPrizeState(prize) == CAN_GET;
         });
});

const Waits GREETING("teacherGreeting", [] { return TeacherSystem::getInstance().mayGreet(); });

}  // namespace

// The server's daily count goes first; the fixed limits serve while it is 0.
int TeacherSystem::greetings() const {
  if (own_.grow.dayMaxCount) return own_.grow.dayMaxCount;
  return isTeacher() ? opTeacher::teacherLimit : opTeacher::stduentLimit;
}

bool TeacherSystem::mayGreet() const {
  const bool isBound = isTeacher() ? !own_.pupils.empty() : getStudentInfo() != nullptr;
  return isBound && own_.grow.dayCount < greetings();
}

// With limit 10, levelLimit 30, a totalCount of 12 and a hero of level 28, a pupil gets CANNOT_GET
// but a teacher CAN_GET, as the level binds pupils only.
prizeStatus TeacherSystem::getPrizeState(const GrowConfig& prize) const {
  if (contains(own_.grow.getPrizeList, prize.index)) return IS_GET;
  const bool isReached =
      own_.grow.totalCount >= prize.limit && (isTeacher() || GetHeroProperty(HERO_LEVEL) >= prize.levelLimit);
  return isReached ? CAN_GET : CANNOT_GET;
}

bool TeacherSystem::checkCanApplyTeacher(int level) const {
  return own_.status == opTeacher::STATUS_STUDENT && !getStudentInfo() && level >= opTeacher::teacherLevel;
}

void TeacherSystem::sendMsgToQueryList(int type) { Send<C2G_TEACHER_QUERY_LIST>({type}); }
void TeacherSystem::sendMsgToASKTeacher(int64_t player) { Send<C2G_TEACHER_ASK>({player}); }
void TeacherSystem::sendMsgToResultStudent(int64_t player, int result) { Send<C2G_TEACHER_ANSWER>({player, result}); }
void TeacherSystem::sendMsgToOutTeacher() { Send<C2G_TEACHER_LEAVE>(); }
void TeacherSystem::sendMsgToKickout(int64_t pupil) { Send<C2G_TEACHER_KICKOUT>({pupil}); }
void TeacherSystem::sendMsgToMolest(int64_t player) { Send<C2G_TEACHER_MOLEST>({player}); }

void TeacherSystem::receive(const G2C_TEACHER_STATUS& message) {
  // Must be worked out before own_ is overwritten. The first message counts as a change, since
  // told_ is still false.
  const bool isSame = told_ && own_.status == message.status && own_.teacher.roleId == message.teacher.roleId;
  own_ = message;
  told_ = true;
  FireEvent(isSame ? TEACHER_INFO : CHENCK_PLAYER_INFO);
}

void TeacherSystem::receive(const G2C_TEACHER_QUERY_LIST& message) {
  // A list of another type counts as 0 requests, so only a longer list of would-be pupils lights
  // the dot.
  const auto requests = [this] { return getQueryList(opTeacher::STATUS_STUDENT).size(); };
  const size_t before = requests();
  list_ = message;
  if (requests() > before) GuideSystem::getInstance().showBtnTips(TEACHER_TIPS);
  FireEvent(TEACHER_QUERY_LIST);
}
