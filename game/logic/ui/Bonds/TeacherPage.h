#pragma once

#include "game/logic/bonds/TeacherSystem.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "launch/ui/TabRow.h"

// A page of the mentor's tab: some are for pupils, the others for teachers.
struct TeacherPage : PageOf<TeacherPage, SocialHub> {
  using PageOf::PageOf;
  static bool forPupils(SocialHub&) { return TeacherSystem::getInstance().getIDStatus() == opTeacher::STATUS_STUDENT; }
  static bool forTeachers(SocialHub&) { return TeacherSystem::getInstance().isTeacher(); }
};
