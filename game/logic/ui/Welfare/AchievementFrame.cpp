#include "game/logic/ui/Welfare/AchievementFrame.h"

#include "game/logic/activity/Welfare.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/RecordList.h"
#include "rules/Tables.h"
#include "rules/Welfare.h"

namespace {

constexpr Size ROW{590, 110};
constexpr float PRIZES = 158;  // below an open row

// The goals of a player who brings others. A touch on one shows what it gives.
struct AchievementFrame final : BaseWnd {
  void onLoad() override {
    buildScreen("INVITE9", Layer::Modal);
    CreateElem({scroll("scroll", {20, 80, 606, 770})});
    goals.create(elem<Scroll>("scroll"), {.row = ROW, .gap = 8, .ownHeights = true},
                 {
                     panel("prizes_bg", "tips", {8, ROW.h - 4, ROW.w - 16, PRIZES}),
                     label("prizes_title", "ht_20_lc", {24, 8, 500, 30}).in("prizes_bg").says("ACTIVITY_PRIZE"),
                     control<IconRow<ItemIcon>>("prizes", {24, 46, 520, 90}).in("prizes_bg"),
                     richText("words", {24, 46, 520, 90}).in("prizes_bg"),
                     panel("bg", "wuPinhengTiao", {0, 0, ROW.w, ROW.h}),
                     richText("progress", {24, 14, 300, 36}).untouched(),
                     label("tips", "ht_22_lc", {24, 56, 420, 36}).untouched(),
                     picture("finished", "yiWanCheng", {470, 18, 90, 74}).untouched(),
                     area("touch", {0, 0, ROW.w, ROW.h}),
                 },
                 {&AchievementFrame::fillGoal, this});
    goals.on("touch", {&AchievementFrame::onOpenPrizewnd, this});
  }

  void onShow() override {
    BaseWnd::onShow();
    elem<Scroll>("scroll").setOffset(0);
  }
  void onHide() override {
    opened = 0;
    BaseWnd::onHide();
  }

  void refresh() override { goals.show(tableRows<AmbassadorAchieve>("Welfare/AmbassadorAchieve.csv")); }

  void fillGoal(ElemList& elems, const AmbassadorAchieve& goal) {
    const int invited = GetActivity<Welfare>().GetInviteNews();
    const bool isOpen = goal.need == opened, hasItems = goal.ptype == 1;
    elems.get("").setSize(ROW.w, ROW.h + (isOpen ? PRIZES : 0));
    AddRdContent(elems.get<RichDisplayer>("progress"),
                 Localize_cns("JINDU") + format("#cyan%d#rf/%d", invited, goal.need), {.defalut_font = "ht_24_lc"});
    elems.get("tips").setTitle(goal.tips);
    elems.get("finished").setVisible(invited >= goal.need);
    elems.get("prizes_bg").setVisible(isOpen);
    elems.get("prizes").setVisible(hasItems);
    elems.get<IconRow<ItemIcon>>("prizes").show(hasItems ? goal.prize : std::vector<Prize>());
    AddRdContent(elems.get<RichDisplayer>("words"), hasItems ? "" : Localize_cns("YAOQINGCHENGJIU1"),
                 {.defalut_font = "ht_22_lc", .default_color = "oldlace"});
  }

  void onOpenPrizewnd(const AmbassadorAchieve& goal) {
    opened = goal.need == opened ? 0 : goal.need;
    goals.refresh();
  }

  int opened = 0;  // the goal whose prizes are in view, by its number of players
  RecordList<AmbassadorAchieve> goals;
};

REGISTER_WND(AchievementFrame);

}  // namespace

void showAchievementFrame() { windowOf<AchievementFrame>().showWnd(); }
