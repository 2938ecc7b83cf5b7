// A pupil's pages: his teacher, and those whom he could ask to be it.

#include <algorithm>

#include "engine/stage/Stage.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/Bonds/TeacherPage.h"
#include "game/logic/ui/Friend/PlayerRow.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/ReturnKey.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Names.h"

namespace {

constexpr int NO_TEACHER = 8, NOBODY_TEACHES = 9;

struct MyTeacher final : TeacherPage {
  using TeacherPage::TeacherPage;

  void onLoad() override {
    CreateElem({
        area("studentWnd", {0, 0, 600, 600}),
        panel("stage", "tips_xinXiDi", {0, 0, 600, 288}).in("studentWnd"),
        figure("figure", {160, 40, 280, 240}).in("stage").untouched(),
        panel("card", "tips", {0, 298, 600, 196}).in("studentWnd"),
        control<UIPetIconBox>("head", {24, 24, 96, 96}).in("card").on(MOUSE_UP, &MyTeacher::onHead),
        picture("vip", "", {24, 100, 96, 20}).in("card").untouched(),
        label("name", "ht_26_lc_stroke", {142, 18, 300, 38}).fits().in("card").colour("gold"),
        label("lv", "ht_22_lc", {142, 56, 300, 32}).in("card"),
        label("teacher_level", "ht_20_lc", {142, 90, 430, 30}).in("card").colour("navajowhite"),
        label("teacher_value", "ht_20_lc", {24, 138, 270, 34}).in("card"),
        label("pupils", "ht_20_lc", {310, 138, 270, 34}).in("card"),
        button("leave", "anNiu7_default", {60, 506, 220, 76}, &MyTeacher::onLeave)
            .in("studentWnd")
            .says("TEACHER_STUDENT_TITILE16"),
        button("respect", "anNiu2_default", {320, 506, 220, 76}, &MyTeacher::onRespect)
            .in("studentWnd")
            .says("TEACHER_STUDENT_TITILE17"),
    });
  }

  // Looked up anew at each call and not kept, so a changed record is seen at once. It is null
  // while the hero has no teacher. onHead() and onRespect() use it without a test of their own, as
  // their controls lie in studentWnd, which refresh() hides in that case.
  static const TeacherRecord* teacher() { return TeacherSystem::getInstance().getStudentInfo(); }
  void refresh() override {
    elem("studentWnd").setVisible(teacher());
    hub.standIn(!teacher(), NO_TEACHER);
    if (!teacher()) return;
    showRedDot(elem("respect"), TeacherSystem::getInstance().mayGreet());
    elem("respect").setGrey(!TeacherSystem::getInstance().mayGreet());
    // The viewer is emptied first, because add() would put one more figure beside the old one at
    // each refresh. If the pet table has no entry for the teacher's body, the stage stays empty.
    auto& body = elem<ActorViewer>("figure");
    body.clear();
    if (const PetTemplate* pet = PetSystem::getInstance().config(teacher()->body)) body.add(pet->model).scale = 1.6f;
    showHead(elem<UIPetIconBox>("head"), *teacher());
    elem("vip").setImage("VIP" + std::to_string(teacher()->VipLevel));  // who has none bears a badge, too
    // A level of 0 passes and shows VIP0. Only a negative level hides the picture, whose name
    // would then be VIP-1.
    elem("vip").setVisible(teacher()->VipLevel >= 0);
    elem("name").setTitle(teacher()->roleName);
    elem("lv").setTitle("LV" + std::to_string(teacher()->level));
    // The level is worked out from the points in teacherValue, and the next line shows those
    // points as they are. Both come from one number, so they can't contradict each other.
    elem("teacher_level")
        .setTitle(Localize_cns("TEACHER_STUDENT_TITILE12",
                               "Lv " + std::to_string(opTeacher::levelOf(teacher()->teacherValue))));
    elem("teacher_value").setTitle(Localize_cns("TEACHER_STUDENT_TITILE14", teacher()->teacherValue));
    elem("pupils").setTitle(Localize_cns("TEACHER_STUDENT_TITILE15", int(teacher()->names.size())));
  }

  void onHead() { UI_OpenPlayerInfoFrameByInfo(teacher()->roleId); }
  // The message needs no id, since a pupil has a single teacher. It is sent only after he has
  // confirmed.
  void onLeave() {
    ask(Localize_cns("TEACHER_STUDENT_TITILE31"), {[] { TeacherSystem::sendMsgToOutTeacher(); }, this});
  }
  void onRespect() { TeacherSystem::sendMsgToMolest(teacher()->roleId); }
};

// Teachers who can be asked, with a field below them to look for a certain player. The rows depend
// on two more things than the list: whom the pupil has asked already, and whether he has a
// teacher.
struct TeacherList final : TeacherListPage {
  using TeacherListPage::TeacherListPage;

  void onLoad() override {
    // The top of the search line, from which the parts above are measured. With a content height
    // of 700, foot is 636: the list covers 40 to 600, the caption 606 to 636 and the button 636 to
    // 698.
    const float foot = content().h() - 64;
    CreateElem({
        area("found", {0, 0, content().w(), content().h()}),
        label("search_title", "ht_20_lc", {6, foot - 30, 300, 30}).in("found").says("SEARCH_HAOYOU").colour("gold"),
        label("title", "ht_22_cc", {0, 0, content().w(), 34})
            .in("found")
            .says("TEACHER_STUDENT_TITILE11")
            .colour("gold"),
        scroll("teachers", {0, 40, content().w(), foot - 76}).in("found"),
        panel("input_bg", "shuRuTiao", {0, foot + 4, 420, 54}).in("found"),
        edit("input_edit", "ht_20_lc", {16, foot + 8, 390, 46}).in("found").hints("INPUT_FRIEND_NAME_OR_ID"),
        button("searchBtn", "anNiu2_default", {436, foot, 160, 62}, &TeacherList::onSearch)
            .in("found")
            .says("SEARCH_HAOYOU"),
    });
    // Return in the field stands for a press of the button, so both ways run onSearch().
    pressOnReturn(elem("input_edit"), elem("searchBtn"));
    teachers.create(elem<Scroll>("teachers"), {.row = {600, 110}},
                    playerRow({playerFace(), label("teacher_level", "ht_18_lc", {230, 42, 200, 28}).untouched(),
                               button("ask", "anNiu2_default", {440, 24, 150, 62}).says("TEACHER_STUDENT_TITILE13")}),
                    {&TeacherList::fillRow, this});
    teachers.on("face", {[](const TeacherRecord& player) { UI_OpenPlayerInfoFrameByInfo(player.roleId); }, this});
    teachers.on("ask", {[](const TeacherRecord& player) { TeacherSystem::sendMsgToASKTeacher(player.roleId); }, this});
    refreshOn(TEACHER_QUERY_LIST);
  }
  // The page itself refreshes on TEACHER_QUERY_LIST. The hero's own record is asked for ahead of
  // the list, because fillRow() reads getApplyList() and getStudentInfo() while it draws.
  void askServer() override {
    Send<C2G_TEACHER_INFO>();  // whom he has asked
    TeacherSystem::sendMsgToQueryList(opTeacher::STATUS_TEACHER);
  }
  void refresh() override {
    // Until the answer is there, TeacherSystem may still hold a list from before. Drawing it would
    // make the area visible too early, and showFound() would then keep it for the whole visit.
    if (!isTold()) return;
    teachers.show(TeacherSystem::getInstance().getQueryList(opTeacher::STATUS_TEACHER));
    showFound(!teachers.records().empty(), NOBODY_TEACHES);
  }

  void fillRow(ElemList& row, const TeacherRecord& player) {
    const TeacherSystem& school = TeacherSystem::getInstance();
    showPlayer(row, player, legionTitle(player));
    row.get("teacher_level")
        .setTitle(Localize_cns("TEACHER_STUDENT_TITILE12", opTeacher::levelOf(player.teacherValue)));
    // There are three cases. A teacher who has been asked gets the other caption and a dead
    // button. If the pupil has a teacher, the caption stays as it was but the button is dead, too.
    // Only a pupil without a teacher can press it, once for each teacher.
    const bool asked = contains(school.getApplyList(), player.roleId);
    row.get("ask").setTitle(Localize_cns(asked ? "LEGIONHINT51" : "TEACHER_STUDENT_TITILE13"));
    row.get("ask").setEnabled(!asked && !school.getStudentInfo());
  }

  // A teacher's card has what the pupil is here for. Anybody else could be a friend.
  void onSearch() {
    const std::string name(trimmed(elem<Edit>("input_edit").text()));
    // The whole name or the whole id has to match. With 1024 he finds the player whose id is 1024,
    // and also one who is called 1024, whichever comes first in the list; 102 finds neither of
    // them.
    const auto isMeant = [&](const TeacherRecord& player) {
      return name == player.roleName || name == std::to_string(player.roleId);
    };
    // Only the teachers already listed are looked through, without asking the server. If none of
    // them is meant, the search goes on among all players by FriendSystem, and an empty field
    // starts no such search.
    const auto found = std::ranges::find_if(teachers.records(), isMeant);
    if (found != teachers.records().end()) return UI_OpenPlayerInfoFrameByInfo(found->roleId);
    if (!name.empty()) FriendSystem::searchPlayerByName(name);
  }

  // Used by onSearch() as well, so what he can find here is what the last refresh() has shown.
  RecordList<TeacherRecord> teachers;
};

// This tab has the lower order, yet a pupil doesn't begin here: TeacherStuBeforeWindow::begins()
// chooses myTeacher by name.
const RegisterPage<TeacherList> FIND({.name = "teacherList",
                                      .titleKey = "TEACHER_STUDENT_TITILE9",
                                      .order = 1,
                                      .panel = "queryListWnd",
                                      .isOffered = &TeacherPage::forPupils});
// The name has to stay the same as in TeacherStuBeforeWindow::begins(), which opens this page
// first for a pupil.
const RegisterPage<MyTeacher> TEACHER(
    {.name = "myTeacher", .titleKey = "TEACHER_STUDENT_TITILE10", .order = 2, .isOffered = &TeacherPage::forPupils});

}  // namespace
