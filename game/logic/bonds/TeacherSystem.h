#pragma once

#include <optional>

#include "game/logic/role/Hero.h"
#include "game/net/Excite.h"
#include "game/net/Mentor.h"
#include "launch/framework/EventManager.h"
#include "rules/Bonds.h"

// The hero has another bond, or the server has told more of the same one.
inline constexpr Event<NoArgs> CHENCK_PLAYER_INFO{"CHENCK_PLAYER_INFO"}, TEACHER_INFO{"TEACHER_INFO"};
inline constexpr Event<NoArgs> TEACHER_QUERY_LIST{"TEACHER_QUERY_LIST"};

// The red dots: somebody would learn from the hero, and a reward can be claimed.
inline constexpr auto TEACHER_TIPS = "teacherAsk", TEACHER_PRIZE_TIPS = "teacherPrize";

// The hero as a teacher or as a pupil.
class TeacherSystem : public OfAccount<TeacherSystem> {
 public:
  std::optional<int> getIDStatus() const { return told_ ? std::optional(own_.status) : std::nullopt; }
  bool isTeacher() const { return own_.status == opTeacher::STATUS_TEACHER; }
  const TeacherRecord* getStudentInfo() const { return own_.teacher.roleId ? &own_.teacher : nullptr; }  // his teacher
  const std::vector<PupilRecord>& getPupils() const { return own_.pupils; }
  int allrespect() const { return own_.allrespect; }
  int teacherLevel() const { return own_.teacherLevel; }  // the hero's own
  const GrowRecord& getPrizeList() const { return own_.grow; }
  prizeStatus getPrizeState(const GrowConfig& prize) const;
  int greetings() const;  // that the hero has a day
  bool mayGreet() const;  // his teacher or a pupil, once more today
  const std::vector<int64_t>& getApplyList() const { return own_.applyList; }  // the teachers that he has asked
  const std::vector<TeacherRecord>& getQueryList(int type) const {
    static const std::vector<TeacherRecord> nobody;
    return list_.queryType == type ? list_.list : nobody;
  }
  bool checkCanApplyTeacher(int level) const;  // the hero may ask a player of that level

  // A player is named by his id.
  static void sendMsgToQueryList(int type);         // who could teach him, STATUS_TEACHER, or would learn from him
  static void sendMsgToASKTeacher(int64_t player);  // to be the hero's
  static void sendMsgToResultStudent(int64_t player, int result);  // who would learn from him; 1: he may
  static void sendMsgToOutTeacher();                               // the hero leaves his
  static void sendMsgToKickout(int64_t pupil);
  static void sendMsgToMolest(int64_t player);  // greets the other side of the bond

  void receive(const G2C_TEACHER_STATUS& message);
  void receive(const G2C_TEACHER_QUERY_LIST& message);

 private:
  bool told_ = false;
  G2C_TEACHER_STATUS own_;
  G2C_TEACHER_QUERY_LIST list_;
};
