/*
 * Shows the goals for bringing other players as a scrolled list in which one row at most stands
 * open with its prizes. refresh() joins the progress of the goals with the rows of the table and
 * hands the records to the list, which fills its rows through fillGoal(). A touch changes the
 * fields opened and isStacked and then has the list filled again, so the look of a row must follow
 * from these fields and its record alone.
 */
#include "game/logic/ui/Welfare/AchievementFrame.h"

#include <algorithm>

#include "game/logic/activity/Welfare.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "rules/Tables.h"
#include "rules/Welfare.h"

namespace {

constexpr size_t CELLS = 4;
constexpr Size ROW{545, 110};
constexpr float GAP = 11;            // between the rows, until they are stacked
constexpr float ROOM = 158;          // for each row, until one is opened
constexpr float PRIZES = 160;        // what an open row takes more
constexpr float TOP = 5, CELL = 72;  // the prizes look out from behind their row
// 5 + 110 + 5 = 120, measured from the top of prizes_bg: the row covers it from 5 to 115, and the
// cells of 72 end at 192, inside its height of 200.
constexpr float BELOW = TOP + ROW.h + 5;

// The goals of a player who brings others. A touch on one shows what it gives.
struct AchievementFrame final : BaseWnd {
  void onLoad() override {
    buildScreen("INVITE9", {.layer = Layer::Modal, .size = {630, 940}});
    CreateElem({scroll("scroll", {42, 75, 560, 755})});
    // The order of the parts matters: prizes_bg comes before goal, so the row covers its upper
    // part, and touch comes last, so it lies over the rest of the row.
    goals.create(
        elem<Scroll>("scroll"), {.row = ROW, .gap = 0, .ownHeights = true},
        {
            panel("prizes_bg", "tips", {0, 0, ROW.w, 200}),
            label("prizes_title", "ht_18_lc", {12, BELOW, 86, CELL}).in("prizes_bg").says("SKYTOWER_CURPRIZE"),
            panel("cell", "kuang05", {98, BELOW, CELL, CELL}).in("prizes_bg").repeated(CELLS, CELLS, {120, 0}),
            picture("frame", "kuang_1", {1, 1, CELL - 2, CELL - 2}).in("cell"),
            control<ItemIcon>("prize", {6, 6, CELL - 12, CELL - 12}).in("cell"),
            richText("words", {24, BELOW + 6, 497, CELL - 6}).in("prizes_bg"),
            panel("goal", "wuPinhengTiao", {0, TOP, ROW.w, ROW.h}),
            label("caption", "ht_24_lc", {24, 12, 100, 38}).in("goal").says("JINDU").colour("navajowhite").untouched(),
            richLabel("progress", "ht_24_cc", {118, 12, 80, 38}).in("goal").colour("navajowhite").untouched(),
            label("tips", "ht_22_lc", {24, 56, 400, 36}).in("goal").untouched(),
            picture("finished", "yiWanCheng", {436, 18, 90, 74}).in("goal").untouched(),
            area("touch", {0, 0, ROW.w, ROW.h}).in("goal"),
        },
        {&AchievementFrame::fillGoal, this});
    goals.on("touch", {&AchievementFrame::onOpenPrizewnd, this});
    beginsAnew = true;
  }

  // Closes the open row but leaves the rows stacked and without the margin of 5 above the first,
  // which differs from what the fields start with.
  void forget() override {
    opened = 0;
    isStacked = true;
    top = 0;
  }

  struct Goal {
    int number = 0;  // from 1
    G2C_AMBASSADOR::Achievement reached;
    AmbassadorAchieve row;
  };
  void refresh() override {
    const auto& rows = tableRows<AmbassadorAchieve>("Welfare/AmbassadorAchieve.csv");
    std::vector<Goal> all;
    // The two lists are joined by position, so their order must agree: the first goal gets number
    // 1 and row 0 of the table. A goal beyond the end of the table gets an empty row.
    for (const auto& reached : GetActivity<Welfare>().getAchievementList())
      all.push_back({int(all.size()) + 1, reached, entryOr(rows, all.size(), AmbassadorAchieve{})});
    goals.show(std::move(all));
    // Ten goals make 1580, while ten stacked rows with one open need 10 * 110 + 160 = 1260.
    elem<Scroll>("scroll").setContentSize(Size{ROW.w, ROOM * float(goals.records().size())});
  }

  void fillGoal(ElemList& elems, const Goal& shown) {
    const auto& [number, reached, goal] = shown;
    const bool isOpen = number == opened, hasItems = goal.ptype == 1;
    // A row is 110 + 11 = 121 high at first, 110 once stacked, and 270 when stacked and open.
    elems.get("").setSize(ROW.w, ROW.h + (isStacked ? 0 : GAP) + (isOpen ? PRIZES : 0));
    elems.get("goal").setPos(0, top);
    elems.get("prizes_bg").setPos(0, top - TOP);
    elems.get("progress")
        .setTitle(XmlConverter::coloured("cyan", std::to_string(reached.invited)) + "/" + std::to_string(reached.need));
    elems.get("tips").setTitle(Localize_cns("REQUIRE") + goal.tips);
    elems.get("finished").setVisible(reached.finish);
    elems.get("prizes_bg").setVisible(isOpen);
    elems.get("prizes_title").setVisible(hasItems);
    // Counts of 5, 2, 0, 0 give 2, so cells 0 and 1 are filled and the others stay empty. Without
    // a zero the search ends at the end of the list, which gives its full length.
    const auto pictured = std::ranges::find(goal.prize, 0, &Prize::count) - goal.prize.begin();  // the rest is no item
    for (size_t i = 0; i < CELLS; ++i) {
      const bool holds = hasItems && int64_t(i) < pictured;
      elems.get("cell", i).setVisible(hasItems);
      auto& prize = elems.get<ItemIcon>("prize", i);
      prize.isFramed = false;
      holds ? prize.show(goal.prize[i]) : prize.clear();
      prize.setCount(holds ? countText(goal.prize[i].count) : "");
    }
    // Prizes that are no items are told in words, in the place where the cells would stand.
    AddRdContent(elems.get<RichDisplayer>("words"),
                 hasItems ? "" : Localize_cns("SKYTOWER_CURPRIZE") + Localize_cns("YAOQINGCHENGJIU1"),
                 {.defalut_font = "ht_22_lc", .default_color = "oldlace"});
  }

  void onOpenPrizewnd(const Goal& goal) {
    // A second touch on the open goal closes it. Goals count from 1, so 0 matches none.
    opened = goal.number == opened ? 0 : goal.number;
    isStacked = true;
    goals.refresh();
  }

  int opened = 0;          // the number of the goal whose prizes are in view
  bool isStacked = false;  // the rows have moved together, as they do at the first touch
  float top = TOP;         // of the first, until the window is closed
  RecordList<Goal> goals;
};

REGISTER_WND(AchievementFrame);

}  // namespace

void showAchievementFrame() { windowOf<AchievementFrame>().showWnd(); }
