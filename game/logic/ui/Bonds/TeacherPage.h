#pragma once

#include "game/logic/bonds/TeacherSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/kit/Refusal.h"
#include "launch/ui/TabRow.h"

// A page of the mentor's tab: some are for pupils, the others for teachers.
struct TeacherPage : PageOf<TeacherPage, SocialHub> {
  using PageOf::PageOf;
  static bool forPupils(SocialHub&) { return TeacherSystem::getInstance().getIDStatus() == opTeacher::STATUS_STUDENT; }
  static bool forTeachers(SocialHub&) { return TeacherSystem::getInstance().isTeacher(); }
  static void guardGreeting(Control& button) {
    const bool mayGreet = TeacherSystem::getInstance().mayGreet();
    setRefusal(button, !mayGreet, {[] { tip("RESULT_TEACHER_DAY"); }});
    showRedDot(button, mayGreet);
  }
};
