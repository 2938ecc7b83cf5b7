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

// A list of players, in an area "found". It comes with the first list that names somebody, and then stays while it is
// looked at, also when it empties: he may be typing there.
struct TeacherListPage : TeacherPage {
  using TeacherPage::TeacherPage;
  bool showWaiting() override { return true; }
  void onShow() override { elem("found").setVisible(false); }
  void showFound(bool any, int tipForNobody) {
    if (any) elem("found").setVisible(true);
    hub.standIn(!elem("found").isVisible() && isTold(), tipForNobody);
  }
};
