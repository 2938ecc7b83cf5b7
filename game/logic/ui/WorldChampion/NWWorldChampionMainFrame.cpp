/*
 * Draws the map of the siege as two groups of wall cells, the inner one a single row and the outer
 * one two rows, with a summed health bar above each. The side passed to showWorldChampion decides
 * how the groups lie and which rules open, while the hero's own side decides whose colours a cell
 * bears. The window asks for the wall data, and refresh rebuilds the view from the WorldChampion
 * activity when the wall or info event comes. A tap on a cell is turned back into wall coordinates
 * and handed to the window of that segment.
 */
#include "game/logic/ui/WorldChampion/NWWorldChampionMainFrame.h"

#include "game/logic/activity/WorldChampion.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/WorldChampion/NWWorldChampionWallInfoFrame.h"
#include "game/logic/ui/WorldChampion/SiegeTexts.h"
#include "game/logic/ui/WorldChampion/WallCell.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"

namespace {

// The outer wall has two rows, so its cells are numbered 0 to OUTER - 1, row after row.
constexpr int COLUMNS = WorldChampionRules::columns, OUTER = 2 * COLUMNS;
// CELL has to equal the side that WallCell draws itself with, or the segments would overlap or
// leave gaps.
constexpr float CELL = 80, HEAD = 30;  // of a wall, above its cells

// The besieged castle. Those who storm it see it above them; those who hold it stand before it.
struct NWWorldChampionMainFrame final : UnfoldWnd {
  void setCurShowTypeAndShow(SiegeSide side) {
    // The side is stored before the window is shown, because refresh arranges the view by it.
    saveShowType = side;
    hideWnd();  // it may be on its way out
    showWnd();
  }

  void onLoad() override {
    opensFrom = classname();
    SetFrameSize(*mRootFrame, 640, 960, 0, 0, "gzxt_diTubg01");
    mRootFrame->setLayer(Layer::Ordinary);
    constexpr Colour GREY{90, 90, 90, 120};
    // Both ends get a line: 640 / 80 gives 9 upright lines and 960 / 80 gives 13 level ones. The
    // steps are whole numbers that a float holds exactly, so the last line is not lost to
    // rounding.
    for (float x = 0; x <= 640; x += CELL) CreateDrawLinePtr(*mRootFrame, {x, 0}, {x, 960}, GREY);
    for (float y = 0; y <= 960; y += CELL) CreateDrawLinePtr(*mRootFrame, {0, y}, {640, y}, GREY);
    CreateElem({
        picture("arrow", "sjbz_jinGongJianTou01", {0, 492, 640, 349}).untouched(),
        picture("soldiers", "sjbz_ztShiBingIcon01", {0, 0, 640, 85}).repeated(2, 1, {0, 85}).untouched(),
        area("chat_strip", {0, 0, 640, 80}),
        control<UIChatViewer>("chat", {6, 0, 628, 44}).in("chat_strip"),
        area("inner", {0, 0, 640, HEAD + CELL}),
        area("outer", {0, 0, 640, HEAD + 2 * CELL}),
        control<WallCell>("in", {0, HEAD, CELL, CELL})
            .in("inner")
            .repeated(COLUMNS, COLUMNS, {CELL, 0})
            .on(MOUSE_UP, &NWWorldChampionMainFrame::onClickInner),
        control<WallCell>("out", {0, HEAD, CELL, CELL})
            .in("outer")
            .repeated(OUTER, COLUMNS, {CELL, CELL})
            .on(MOUSE_UP, &NWWorldChampionMainFrame::onClickOuter),
        picture("castle", "gzxt_diTu_chengBao01", {240, 640, 160, 160}).untouched(),
        platedLabel("castle_name", "ht_20_cc_stroke", {220, 770, 200, 22}),
        panel("time_bg", "tips", {16, 652, 160, 130}),
        button("rules", "TKZTshuoMing", {71, 662, 50, 50}, &NWWorldChampionMainFrame::onClickRule),
        control<TimeLeft>("time", {26, 714, 140, 60}).inFont("ht_18_cc_stroke").untouched(),
        platedLabel("notice", "ht_20_cc_stroke", {40, 493, 560, 34}).colour("gold").untouched(),
        panel("bar", "sjbz_ztTextBg02", {0, 841, 640, 119}),
        button("records", "anNiu7_default", {20, 868, 150, 72}, &NWWorldChampionMainFrame::onClickRecords),
        button("scores", "anNiu7_default", {180, 868, 150, 72}, &NWWorldChampionMainFrame::onClickScores),
        button("queues", "anNiu7_default", {340, 868, 150, 72}, &NWWorldChampionMainFrame::onClickQueues),
        caption("records", "NW_WORLD_CHAMPION_BUTTON3"),
        caption("scores", "NW_WORLD_CHAMPION_BUTTON4"),
        caption("queues", "NW_WORLD_CHAMPION_BUTTON5"),
        button("return", "liaoTianFanHui", {532, 858, 90, 90}, &NWWorldChampionMainFrame::closeWnd),
    });
    // The element names are built from the group's name, as in "inner_bar" and "outer_health". The
    // refresh step builds the same names again, so a change here must be made there too.
    for (const auto& [wall, nameKey] :
         {std::pair{"inner", "NW_WORLD_CHAMPION_CONTENT2"}, {"outer", "NW_WORLD_CHAMPION_CONTENT3"}}) {
      const std::string name = wall;
      CreateElem({
          panel(name + "_head", "sjbz_naiJiuDuBg01", {0, 0, 640, 31}).in(wall),
          label(name + "_name", "ht_18_lc_stroke", {8, 0, 110, HEAD}).in(wall).says(nameKey),
          picture(name + "_bar", "sjbz_naiJiuDuBg05", {110, 2, 530, 27}).in(wall),
          label(name + "_health", "ht_18_rc_stroke", {550, 0, 82, HEAD}).in(wall),
      });
      // The filling part lies on the bar's background and is kept under the group's name, by which
      // refresh finds it.
      bars[name] = CreateNormalImagePtr(elem(name + "_bar"), "sjbz_naiJiuDuBg02");
    }
    refreshOn(CHAMPION_WALLS, CHAMPION_INFO);
    moveWithNotice(elem("chat_strip"), 60);
  }
  // The text is centred in a button of 150 x 72: 12 + 126 + 12 across and 5 + 62 + 5 down. A
  // button of another size needs other figures.
  static Elem caption(const std::string& button, const char* key) {
    return label(button + "_text", "ht_20_cc_stroke", {12, 5, 126, 62}).in(button).says(key).untouched();
  }

  void askServer() override { Send<C2G_GUOZHANCST_WALL_INFO>(); }

  void refresh() override {
    arrangeView(saveShowType == SIDE_ATTACK);
    const WorldChampion& siege = GetActivity<WorldChampion>();
    // The totals are kept in 64 bits, as each adds up the health of a whole group.
    struct Sum {
      int64_t hp = 0, maxHp = 0;
    } inner, outer;
    for (const SiegeWall& wall : siege.walls) {
      Sum& sum = wall.isInner() ? inner : outer;
      sum.hp += wall.hp;
      sum.maxHp += wall.maxHp;
      // Segment numbers count from 1 and cells from 0, so number 1 fills cell 0. A number outside
      // its group is not drawn, though its health still counts in the sum.
      const int cell = wall.number() - 1;
      if (cell >= 0 && cell < (wall.isInner() ? COLUMNS : OUTER))
        elem<WallCell>(wall.isInner() ? "in" : "out", cell).show(wall, wall.side == siege.getMySide());
    }
    for (const auto& [name, sum] : {std::pair{"inner", inner}, {"outer", outer}}) {
      setBar(*bars[name], double(sum.hp), double(sum.maxHp));
      // With no segment known the greatest health is 0, and the text stays empty instead of
      // claiming 0 percent.
      elem(std::string(name) + "_health").setTitle(sum.maxHp ? healthText(sum.hp, sum.maxHp) : "");
    }
    const bool isOver = siege.info && siege.info->stage == STAGE_END;
    // The end of the siege shows its starting time, the preparation shows the text about what is
    // to come, and another stage or missing info clears the notice.
    elem("notice").setTitle(isOver ? Localize_cns("NW_WORLD_CHAMPION_CONTENT27", beginTime())
                            : siege.info && siege.info->stage == STAGE_PREPARE ? soonText()
                                                                               : "");
    std::optional<int64_t> end;  // a castle that falls early leaves nothing to wait for
    // Without info the end stays unset, which is not the same as 0, the value for a siege that is
    // over.
    if (siege.info) end = isOver ? 0 : siege.info->activityEndTime;
    elem<TimeLeft>("time").show("NW_WORLD_CHAMPION_CONTENT25", end);
  }

  // The inner group is 30 + 80 = 110 high and the outer one 30 + 160 = 190. For attackers they
  // fill 130 to 240 and 300 to 490, just above the notice at 493. For defenders the outer group
  // fills 290 to 480 and the inner one 530 to 640, where the castle picture begins.
  void arrangeView(bool attacks) {
    elem("inner").setPos(0, attacks ? 130 : 530);
    elem("outer").setPos(0, attacks ? 300 : 290);
    for (int i = 0; i < OUTER; ++i) {  // the first row faces the attackers
      // For attackers the first row lies at 30 + 80 = 110 and the second at 30; for defenders it
      // is the other way round. The cells move but keep their index, so taps and refresh need not
      // know about the swap.
      const bool below = (i < COLUMNS) == attacks;
      elem("out", i).setPos(CELL * float(i % COLUMNS), HEAD + (below ? CELL : 0));
    }
    elem("arrow").setVisible(attacks);
    // Defenders see two rows of soldiers, the second 85 below the first, which is the height of
    // the picture. Attackers see one row, below the walls.
    elem("soldiers", 0).setPos(0, attacks ? 560 : 95);
    elem("soldiers", 1).setPos(0, 180);
    elem("soldiers", 1).setVisible(!attacks);
    elem("castle_name").setTitle(Localize_cns(attacks ? "NW_WORLD_CHAMPION_CONTENT5" : "NW_WORLD_CHAMPION_CONTENT6"));
  }

  // The inner wall is row y = 1, and x counts from 1, so cell 0 is segment (1, 1).
  void onClickInner(const GuiArgs& args) { openWall({.x = args.index + 1, .y = 1}); }
  // The outer rows are y = 2 and y = 3: cell 0 is (1, 2) and cell COLUMNS is (1, 3).
  // SiegeWall::number has to count in this same order, or a tap would open another segment than
  // the one drawn in the cell.
  void onClickOuter(const GuiArgs& args) { openWall({.x = args.index % COLUMNS + 1, .y = args.index / COLUMNS + 2}); }
  void openWall(const SiegeWall& at) {
    // The window opens just for a segment that the server has listed; before the walls are known a
    // tap does nothing. Only the coordinates of `at` are filled in.
    for (const SiegeWall& wall : GetActivity<WorldChampion>().walls)
      if (wall.x == at.x && wall.y == at.y) showSiegeWall(at.x, at.y);
  }

  void onClickRecords() { openWindow("NWWorldChampionFightRecordFrame"); }
  void onClickScores() { openWindow("NWWorldChampionScoreFrame"); }
  void onClickQueues() { openWindow("NWWorldChampionQueueInfoFrame"); }
  void onClickRule() {
    // The rules follow the side on view, which need not be the hero's own.
    showRules(saveShowType == SIDE_ATTACK ? "nation_war_world_attack" : "nation_war_world_defense");
  }

  SiegeSide saveShowType = SIDE_ATTACK;
  std::map<std::string, Ref<Draw>> bars;
};

REGISTER_WND(NWWorldChampionMainFrame);

}  // namespace

void showWorldChampion(SiegeSide side) { windowOf<NWWorldChampionMainFrame>().setCurShowTypeAndShow(side); }
