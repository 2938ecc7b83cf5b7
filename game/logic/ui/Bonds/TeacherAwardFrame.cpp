/*
 * Shows the prizes for collected points, either those for pupils or those for teachers, and lets
 * the player claim them. showTeacherAwardFrame() passes the type to the one window, which stores
 * it before it opens, since titles, band, conditions and the choice of prizes all depend on it.
 * Points and prize states come from TeacherSystem. A claim only sends the prize's index; the row
 * changes when the next message brings refresh().
 */
#include "game/logic/ui/Bonds/TeacherAwardFrame.h"

#include "game/logic/bonds/TeacherSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ExcitePrize.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/PrizeCell.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct TeacherAwardFrame final : SlideWnd {
  void showMessageFrame(int btype) {
    saveShowType = btype;
    showWnd();
  }

  void onLoad() override {
    buildScreen("TEACHER_STUDENT_TITILE7", Layer::Top);
    mRootFrame->setModal(false);
    slidesOut = false;
    CreateElem({
        picture("band", "", {20, 80, 600, 60}),
        label("points", "ht_26_cc_stroke", {20, 80, 600, 60}).colour("gold"),
        scroll("prizes", {20, 150, 600, 690}),
    });
    prizes.create(elem<Scroll>("prizes"), {.row = {596, 185}, .gap = 0},  // with the gap above each
                  {
                      panel("bg", "wuPinhengTiao", {0, 5, 596, 180}),
                      label("number", "ht_24_cc_stroke", {10, 11, 40, 30}).colour("gold"),
                      label("condition", "ht_20_lc", {56, 11, 520, 30}),
                      label("caption", "ht_18_lc", {56, 41, 400, 24}).says("PRIZE_EXPLAIN1").colour("navajowhite"),
                      control<IconRow<PrizeCell>>("prize", {20, 69, 410, 108}),
                      button("claim", "anNiu2_default", {440, 81, 140, 70}).inFont("ht_20_cc_stroke"),
                  },
                  {&TeacherAwardFrame::fillRow, this});
    prizes.on("claim", {[](const GrowConfig& prize) { Send<C2G_TEACHER_PRIZE>({prize.index}); }, this});
    refreshOn(CHENCK_PLAYER_INFO, TEACHER_INFO);
  }

  // Any type other than STATUS_TEACHER counts as the pupils' side.
  bool isPupils() const { return saveShowType != opTeacher::STATUS_TEACHER; }
  const GrowRecord& growth() const { return TeacherSystem::getInstance().getPrizeList(); }

  void refresh() override {
    elem("title").setTitle(Localize_cns(isPupils() ? "TEACHER_STUDENT_TITILE7" : "TEACHER_STUDENT_TITILE28"));
    elem("band").setImage(isPupils() ? "shiTu_chengZhangDian" : "shiTu_shiTuDian");  // which names the points
    elem("points").setTitle(std::to_string(growth().totalCount));
    prizes.show(growPrizes(saveShowType));
    // Done at each refresh, so the list also returns to the top when an answer arrives while he is
    // reading further down.
    elem<Scroll>("prizes").setOffset(0);
  }

  void fillRow(ElemList& row, const GrowConfig& prize) {
    // The number is the record's place in the list, counted from 1: the third has an offset of 2
    // and gets 3. This holds only while prize refers to an element of prizes.records(); for a copy
    // the subtraction would mean nothing.
    row.get("number").setTitle(std::to_string(&prize - prizes.records().data() + 1));
    row.get("condition")
        .setTitle(isPupils() ? Localize_cns("TEACHER_STUDENT_CONTENT3", prize.limit, prize.levelLimit)
                             : Localize_cns("TEACHER_STUDENT_CONTENT4", prize.limit));
    constexpr size_t MOST = 4;
    auto& cells = row.get<IconRow<PrizeCell>>("prize");
    // From four prizes on, the side is chosen so that four cells and three gaps fill the row. With
    // a width of 410 and a gap of 6 that is 416 / 4 - 6 = 98, and 4 * 98 + 3 * 6 gives 410 again.
    cells.side = prize.prizeList.size() < MOST ? 0 : (cells.w() + cells.gap) / MOST - cells.gap;
    cells.show(prize.prizeList);
    const ExciteState state{.index = prize.index, .status = TeacherSystem::getInstance().getPrizeState(prize)};
    showClaim(row.get("claim"), &state);
  }
  int saveShowType = opTeacher::STATUS_STUDENT;
  RecordList<GrowConfig> prizes;
};

REGISTER_WND(TeacherAwardFrame);

}  // namespace

void showTeacherAwardFrame(int type) { windowOf<TeacherAwardFrame>().showMessageFrame(type); }
