#include "game/logic/ui/Welfare/AchievementFrame.h"

#include <algorithm>

#include "game/logic/activity/Welfare.h"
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
constexpr float PRIZES = 160;  // below an open row

// The goals of a player who brings others. A touch on one shows what it gives.
struct AchievementFrame final : BaseWnd {
  void onLoad() override {
    buildScreen("INVITE9", {.layer = Layer::Modal, .size = {630, 940}});
    CreateElem({scroll("scroll", {42, 80, 560, 750})});
    goals.create(elem<Scroll>("scroll"), {.row = ROW, .gap = 11, .ownHeights = true},
                 {
                     panel("prizes_bg", "tips", {8, ROW.h - 4, ROW.w - 16, PRIZES}),
                     label("prizes_title", "ht_20_lc", {24, 8, 500, 30}).in("prizes_bg").says("SKYTOWER_CURPRIZE"),
                     panel("cell", "kuang05", {24, 40, 104, 104}).in("prizes_bg").repeated(CELLS, CELLS, {120, 0}),
                     control<ItemIcon>("prize", {12, 12, 80, 80}).in("cell"),
                     richText("words", {24, 46, 480, 90}).in("prizes_bg"),
                     panel("bg", "wuPinhengTiao", {0, 0, ROW.w, ROW.h}),
                     richLabel("progress", "ht_24_lc", {24, 12, 160, 38}).colour("navajowhite").untouched(),
                     label("tips", "ht_22_lc", {24, 56, 400, 36}).untouched(),
                     picture("more", "jianTou_xia", {392, 40, 32, 32}).untouched(),
                     picture("finished", "yiWanCheng", {436, 18, 90, 74}).untouched(),
                     area("touch", {0, 0, ROW.w, ROW.h}),
                 },
                 {&AchievementFrame::fillGoal, this});
    goals.on("touch", {&AchievementFrame::onOpenPrizewnd, this});
  }

  void forget() override { opened = 0; }

  struct Goal {
    int number = 0;  // from 1
    G2C_AMBASSADOR::Achievement reached;
    AmbassadorAchieve row;
  };
  void refresh() override {
    const auto& rows = tableRows<AmbassadorAchieve>("Welfare/AmbassadorAchieve.csv");
    std::vector<Goal> all;
    for (const auto& reached : GetActivity<Welfare>().getAchievementList())
      all.push_back({int(all.size()) + 1, reached, entryOr(rows, all.size(), AmbassadorAchieve{})});
    goals.show(std::move(all));
  }

  void fillGoal(ElemList& elems, const Goal& shown) {
    const auto& [number, reached, goal] = shown;
    const bool isOpen = number == opened, hasItems = goal.ptype == 1;
    elems.get("").setSize(ROW.w, ROW.h + (isOpen ? PRIZES : 0));
    elems.get("progress").setTitle(Localize_cns("JINDU") + format("#cyan%d#rf/%d", reached.invited, reached.need));
    elems.get("tips").setTitle(Localize_cns("REQUIRE") + goal.tips);
    elems.get("finished").setVisible(reached.finish);
    elems.get("prizes_bg").setVisible(isOpen);
    elems.get("prizes_title").setVisible(hasItems);
    const auto pictured = std::ranges::find(goal.prize, 0, &Prize::count) - goal.prize.begin();  // the rest is no item
    for (size_t i = 0; i < CELLS; ++i) {
      const bool holds = hasItems && int64_t(i) < pictured;
      elems.get("cell", i).setVisible(holds);
      if (!holds) continue;
      elems.get<ItemIcon>("prize", i).show(goal.prize[i]);
      elems.get<ItemIcon>("prize", i).setCount("x" + std::to_string(goal.prize[i].count));
    }
    AddRdContent(elems.get<RichDisplayer>("words"),
                 hasItems ? "" : Localize_cns("SKYTOWER_CURPRIZE") + Localize_cns("YAOQINGCHENGJIU1"),
                 {.defalut_font = "ht_22_lc", .default_color = "oldlace"});
  }

  void onOpenPrizewnd(const Goal& goal) {
    opened = goal.number == opened ? 0 : goal.number;
    goals.refresh();
  }

  int opened = 0;  // the number of the goal whose prizes are in view
  RecordList<Goal> goals;
};

REGISTER_WND(AchievementFrame);

}  // namespace

void showAchievementFrame() { windowOf<AchievementFrame>().showWnd(); }
