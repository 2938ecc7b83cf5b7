// The hero as a pupil or as a teacher, or how he becomes one.

#include "game/logic/friend/FriendSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Bonds/TeacherPage.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Shows one of two things, depending on the hero's status: the two offers to become a teacher or a
// pupil, or the pages that belong to what he is. The status comes from TeacherSystem, and shown
// remembers for which one the pages were last chosen.
struct TeacherStuBeforeWindow final : PagedWnd<TeacherPage, SocialWindowBase> {
  using PagedWnd::PagedWnd;

  void onLoad() override {
    opensAnew = false;
    const float foot = content().h() - 36;
    buildPages(hub, {0, 0, content().w(), 50}, {0, 60, content().w(), foot - 66});
    elem<TabRow>("tabs").also(CHECK_CHANGE, {&TeacherStuBeforeWindow::onTouched, this});
    elem<TabRow>("tabs").setLook({"anNiu_tab", "ht_20_cc_stroke_saddlebrown", "ht_20_cc_stroke_ublack", "white"});
    CreateElem({
        label("day", "ht_20_cc", {0, foot, content().w(), 32}).colour("navajowhite"),
        area("noTeaAndStuWnd", {0, 0, content().w(), content().h()}),
        panel("offer", "tips_xinXiDi", {60, 60, 480, 210}).in("noTeaAndStuWnd").repeatedDown(2, 2, {0, 240}),
        label("need", "ht_20_cc", {0, 140, 480, 40}).in("offer").colour("red"),
        button("be_teacher", "anNiu2_default", {90, 40, 300, 84}, &TeacherStuBeforeWindow::onBeTeacher)
            .in("offer1")
            .says("TEACHER_STUDENT_TITILE3"),
        button("be_pupil", "anNiu2_default", {90, 40, 300, 84}, &TeacherStuBeforeWindow::onBePupil)
            .in("offer2")
            .says("TEACHER_STUDENT_TITILE4"),
        label("note", "ht_18_cc", {0, 560, content().w(), 60})
            .in("noTeaAndStuWnd")
            .says("TEACHER_STUDENT_TITILE2")
            .colour("ublack"),
    });
    // The two copies of the offer and of its label carry 1 and 2 after their names, so need1 lies
    // in offer1.
    elem("need1").setTitle(Localize_cns("TEACHER_STUDENT_TITILE5"));
    elem("need2").setTitle(Localize_cns("TEACHER_STUDENT_TITILE6"));
    whileShown(CHENCK_PLAYER_INFO, &TeacherStuBeforeWindow::onStatus);
    whileShown(MESSAGE_LIST_UPDATE, &TeacherStuBeforeWindow::onHubAnew);
    whileShown(STRANGER_LIST_UPDATE, &TeacherStuBeforeWindow::onHubAnew);
    refreshOn(TEACHER_INFO);
    beginsAnew = true;
  }
  void askServer() override { Send<C2G_TEACHER_CHECKSTATUS>(); }
  // With shown back at 0, the next refresh() chooses the first page again, even if the status is
  // still the same.
  void forget() override {
    PagedWnd::forget();
    shown = 0;
  }

  // Clearing shown makes refresh() see a change whenever the status isn't 0, so the pages are
  // chosen anew.
  void onStatus() {
    shown = 0;
    refresh();
  }
  // The hub has filled itself anew, and the page with it.
  void onHubAnew() {
    onStatus();
    askServer();
  }

  static int level() { return int(GetHeroProperty(HERO_LEVEL)); }
  static bool mayTeach() { return level() >= opTeacher::teacherLevel; }
  // The two ranges never overlap: whoever is high enough to teach can no longer learn. If the
  // limits were 30 and 60, levels 30 to 59 could learn.
  static bool mayLearn() { return level() >= opTeacher::studentLevel() && !mayTeach(); }

  void refresh() override {
    const TeacherSystem& school = TeacherSystem::getInstance();
    // Empty means that the status isn't known yet, which is not the same as 0. Both give a now of
    // 0, but the offers appear only for a known 0.
    const std::optional<int> status = school.getIDStatus();
    // A pupil looks at his teacher first, and a teacher at his pupils.
    const int now = status.value_or(0);
    // becomes() has already stored the new status when begins() reads it. touched gets the tab
    // beforehand, so onTouched() finds no change when this choice reaches it and sends no request.
    if (becomes(shown, now)) {
      touched = begins();
      return choosePage(touched);
    }
    elem("noTeaAndStuWnd").setVisible(status == 0);
    elem("be_teacher").setGrey(!mayTeach());
    elem("be_pupil").setGrey(!mayLearn());
    const int most = school.greetings();
    elem("day").setTitle(shown ? Localize_cns(forPupil() ? "TEACHER_STUDENT_TITILE29" : "TEACHER_STUDENT_TITILE8", most,
                                              school.getPrizeList().dayCount, most)
                               : "");
    hub.hidePlayerWnd();
    hub.updateFrameInfo(forPupil() ? "TEACHER_STUDENT_TITILE7" : "TEACHER_STUDENT_TITILE28", shown);
    PagedWnd::refresh();
  }
  bool forPupil() const { return shown == opTeacher::STATUS_STUDENT; }
  std::string begins() const { return forPupil() ? "myTeacher" : "studentList"; }

  // What his first page shows has come with his status. When he turns back to it, it is asked for.
  void onTouched() {
    // The left side has to come first: it records each change of tab, and the right side then
    // tests the new one. Pressing the same tab twice sends nothing.
    if (becomes(touched, chosenPage()) && touched == begins()) Send<C2G_TEACHER_INFO>();
  }

  void onBeTeacher() {
    // The button is only made grey, so the level is tested here again, and a press tells him why
    // he can't.
    if (!mayTeach()) return tip("TEACHER_STUDENT_TITILE27");
    ask(Localize_cns("TEACHER_STUDENT_TITILE30"), {[] { Send<C2G_TEACHER_CANBETEACHER>(); }, this});
  }
  void onBePupil() { mayLearn() ? Send<C2G_TEACHER_CANBESTUDENT>() : tip("TEACHER_STUDENT_TITILE26"); }

  int shown = 0;        // the status whose pages it shows
  std::string touched;  // the tab
};

const RegisterPage<TeacherStuBeforeWindow> TEACHERS(
    {.name = "teachStu", .titleKey = "TEACHER_STUDENT_TITILE1", .order = 5, .tips = "teacher"});

}  // namespace
