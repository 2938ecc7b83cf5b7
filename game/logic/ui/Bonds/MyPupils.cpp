// A teacher's pages: his pupils, and who would like to be one.

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Bonds/TeacherPage.h"
#include "game/logic/ui/Friend/PlayerRow.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Handed to hub.standIn() to choose what takes the place of an empty page: the first for a teacher
// without pupils, the second when no request has come in.
constexpr int NO_PUPIL = 7, NOBODY_ASKS = 10;

// Draws the pupils that TeacherSystem holds and sends no request for them itself.
// TeacherStuBeforeWindow::onTouched() asks for them when the teacher turns back to this tab, and
// the answer brings refresh(). The handlers get the record of the row that was pressed and act on
// its roleId.
struct StudentList final : TeacherPage {
  using TeacherPage::TeacherPage;

  void onLoad() override {
    CreateElem({
        panel("header", "tips", {0, 0, 600, 92}),
        label("count", "ht_20_lc", {20, 10, 280, 34}).in("header"),
        label("respect", "ht_20_rc", {300, 10, 280, 34}).in("header"),
        label("points", "ht_20_lc", {20, 48, 560, 34}).in("header").colour("gold"),
        scroll("pupils", {0, 100, content().w(), content().h() - 100}),
    });
    // The buttons stand below the face and end at 100 + 50 = 150, so a row is 152 high. The filler
    // stretches the background to the same size, and the two numbers have to change together.
    pupils.create(
        elem<Scroll>("pupils"), {.row = {600, 152}},
        playerRow({
            playerFace(),
            label("force", "ht_18_rc", {406, 12, 180, 30}).untouched(),
            button("kickout", "anNiu7_default", {116, 100, 140, 50})
                .says("TEACHER_STUDENT_TITILE22", "ht_18_cc_stroke"),
            button("greet", "anNiu2_default", {276, 100, 140, 50}).says("TEACHER_STUDENT_TITILE23", "ht_18_cc_stroke"),
            button("talk", "anNiu2_default", {436, 100, 140, 50}).says("HUI_HUA", "ht_18_cc_stroke"),
        }),
        {[](ElemList& row, const PupilRecord& pupil) {
           row.get("bg").setSize(600, 152);
           showPlayer(row, pupil, legionTitle(pupil));
           // mayGreet() takes no pupil, so the answer is the same in each row: either every greet
           // button has the red dot or every one is grey.
           showRedDot(row.get("greet"), TeacherSystem::getInstance().mayGreet());
           row.get("greet").setGrey(!TeacherSystem::getInstance().mayGreet());
           row.get("force").setTitle(Localize_cns("FIGHT_CAMPAIGN_ZHANLI", pupil.force));
         },
         this});
    // The face and the talk button share one handler; both lead to the player's info frame.
    pupils.on("face", {&StudentList::lookUp, this});
    pupils.on("talk", {&StudentList::lookUp, this});
    pupils.on("greet", {[](const PupilRecord& pupil) { TeacherSystem::sendMsgToMolest(pupil.roleId); }, this});
    // Nothing is sent until the teacher has confirmed. The name is escaped because it goes into a
    // text where a character such as < would be read as markup. The inner lambda keeps a copy of
    // the id, since a refresh may replace the record while the question is still open.
    pupils.on("kickout", {[this](const PupilRecord& pupil) {
                            ask(Localize_cns("TEACHER_STUDENT_CONTENT5", XmlConverter::escape(pupil.roleName)),
                                {[id = pupil.roleId] { TeacherSystem::sendMsgToKickout(id); }, this});
                          },
                          this});
    refreshOn(CHENCK_PLAYER_INFO, TEACHER_INFO);
  }
  void lookUp(const PupilRecord& pupil) { UI_OpenPlayerInfoFrameByInfo(pupil.roleId); }

  void refresh() override {
    const TeacherSystem& school = TeacherSystem::getInstance();
    const int points = school.getPrizeList().totalCount;
    elem("count").setTitle(Localize_cns("TEACHER_STUDENT_TITILE15", int(school.getPupils().size())));
    elem("respect").setTitle(Localize_cns("TEACHER_STUDENT_TITILE21", school.allrespect()));
    elem("points").setTitle(Localize_cns("TEACHER_STUDENT_TITILE12", school.teacherLevel()) + " " +
                            Localize_cns("TEACHER_STUDENT_TITILE14", points));
    pupils.show(school.getPupils());
    elem("header").setVisible(!pupils.records().empty());
    hub.standIn(pupils.records().empty(), NO_PUPIL);
  }

  RecordList<PupilRecord> pupils;
};

// Those who want to become this teacher's pupils. askServer() asks for the list,
// TEACHER_QUERY_LIST brings refresh(), and the two buttons send his decision.
struct InvateList final : TeacherListPage {
  using TeacherListPage::TeacherListPage;

  void onLoad() override {
    CreateElem({
        area("found", {0, 0, content().w(), content().h()}),
        label("title", "ht_22_cc", {0, 0, content().w(), 34})
            .in("found")
            .says("TEACHER_STUDENT_CONTENT1")
            .colour("gold"),
        scroll("requests", {0, 40, content().w(), content().h() - 40}).in("found"),
    });
    // In a row 600 wide, refuse covers 350 to 466 and agree 474 to 590, which leaves 8 between
    // them and 10 at the edge.
    requests.create(elem<Scroll>("requests"), {.row = {600, 110}},
                    playerRow(226,
                              {
                                  playerFace(),
                                  button("refuse", "anNiu7_default", {350, 24, 116, 60}).says("BUTTON_REFUSE"),
                                  button("agree", "anNiu2_default", {474, 24, 116, 60}).says("BUTTON_JIESHOU"),
                              }),
                    {[](ElemList& row, const TeacherRecord& player) { showPlayer(row, player, ""); }, this});
    requests.on("face", {[](const TeacherRecord& player) { UI_OpenPlayerInfoFrameByInfo(player.roleId); }, this});
    // The second argument is the verdict: 1 accepts the player as a pupil, 0 below turns him down.
    requests.on("agree",
                {[](const TeacherRecord& player) { TeacherSystem::sendMsgToResultStudent(player.roleId, 1); }, this});
    requests.on("refuse",
                {[](const TeacherRecord& player) { TeacherSystem::sendMsgToResultStudent(player.roleId, 0); }, this});
    refreshOn(TEACHER_QUERY_LIST);
  }
  // The status has to be the one that refresh() reads with getQueryList(). STATUS_TEACHER belongs
  // to the list on TeacherList, where a pupil looks for a teacher.
  void askServer() override { TeacherSystem::sendMsgToQueryList(opTeacher::STATUS_STUDENT); }
  void refresh() override {
    // The page is registered below with the same TEACHER_TIPS, so the hint is taken away as soon
    // as the requests are drawn.
    GuideSystem::getInstance().clearBtnTips(TEACHER_TIPS);
    requests.show(TeacherSystem::getInstance().getQueryList(opTeacher::STATUS_STUDENT));
    showFound(!requests.records().empty(), NOBODY_ASKS);
  }

  RecordList<TeacherRecord> requests;
};

// TeacherStuBeforeWindow::begins() opens this page by its name for a teacher, so a new name has to
// be changed there, too.
const RegisterPage<StudentList> PUPILS({.name = "studentList",
                                        .titleKey = "TEACHER_STUDENT_TITILE18",
                                        .order = 3,
                                        .panel = "teacherWnd",
                                        .isOffered = &TeacherPage::forTeachers});
const RegisterPage<InvateList> REQUESTS({.name = "invateList",
                                         .titleKey = "TEACHER_STUDENT_TITILE19",
                                         .order = 4,
                                         .tips = TEACHER_TIPS,
                                         .panel = "queryListWnd",
                                         .isOffered = &TeacherPage::forTeachers});

}  // namespace
