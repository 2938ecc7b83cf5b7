#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/PrizeRow.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIScrollList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The prizes of every open activity for the diamonds that the player has bought.
class RechargeActivityFrame final : public SlideWnd {
  void onLoad() override {
    buildScreen("RECHARGE_TITLE");
    CreateElem({
        {.index_type = LABEL, .name = "reached", .font = "ht_24_lc", .color = colourNamed("gold"), .x = 34, .y = 84, .w = 280, .h = 36},
        {.index_type = LABEL, .name = "time", .font = "ht_20_rc", .color = colourNamed("navajowhite"), .x = 320, .y = 84, .w = 286, .h = 36},
        {.index_type = LABEL, .name = "none", .font = "ht_24_cc", .titleKey = "RECHARGE_NONE", .x = 0, .y = 400, .w = 640, .h = 40},
        {.index_type = SCROLL_WIDGET, .name = "scroll", .x = 25, .y = 132, .w = 600, .h = 700},
    });
    rows.create(elem<Scroll>("scroll"), {590, 164}, 170, [this](Control& row, ElemList& elems, int i) { buildRow(row, elems, i); }, [this](ElemList& elems, int i) { fillRow(elems, tiers[size_t(i)]); });
    whileShown(PUSH_ACTIVITY_REFRESH, &RechargeActivityFrame::refresh);
  }

  void onShow() override {
    refresh();
    SlideWnd::onShow();
  }
  void onHide() override {
    countdown.stop();
    SlideWnd::onHide();
  }

  void refresh() {
    const auto& activities = ActivitySystem::getInstance().getAllRechergeActivity();
    tiers.clear();
    for (const RechargeActivity& activity : activities)
      for (size_t i = 0; i < activity.tiers.size(); ++i) tiers.push_back({activity.name, activity.title, int(i), activity.reached, activity.tiers[i]});
    rows.refreshScroll(int(tiers.size()));
    elem("none").setVisible(activities.empty());
    elem("reached").setVisible(!activities.empty());
    elem("time").setVisible(!activities.empty());
    if (activities.empty()) return countdown.stop();
    elem("reached").setTitle(Localize_cns("RECHARGE_REACHED", activities[0].reached));
    countdown.start(activities[0].end, [this](int64_t left) { elem("time").setTitle(Localize_cns("RECHARGE_LEFT", clockText(left))); }, {[] { ActivitySystem::getInstance().dropEnded(); }});
  }

  struct Tier {
    std::string activity, title;
    int number, reached;
    RechargeActivity::Tier tier;
  };

  void buildRow(Control& row, ElemList& elems, int i) {
    ::CreateElem({{.index_type = LABEL, .name = "bg", .scale_image = "wuPinhengTiao", .x = 0, .y = 0, .w = 590, .h = 164},
                  {.index_type = LABEL, .name = "need", .font = "ht_24_lc_stroke", .x = 20, .y = 10, .w = 270, .h = 36},
                  {.index_type = LABEL, .name = "title", .font = "ht_20_rc", .color = colourNamed("navajowhite"), .x = 290, .y = 10, .w = 280, .h = 36},
                  {.index_type = BUTTON, .name = "claim_btn", .font = "ht_24_cc_stroke", .image = "anNiu2_default", .x = 432, .y = 66, .w = 140, .h = 70}},
                 row, elems, this);
    AddElem<PrizeRow>(row, elems, "prizes", {24, 58, 400, 86});
    elems.get("claim_btn").on(MOUSE_UP, {[this, i] { Send<C2G_RECHARGE_PRIZE>({.name = tiers[size_t(i)].activity, .tier = tiers[size_t(i)].number}); }, this});
  }
  void fillRow(ElemList& elems, const Tier& row) {
    elems.get("need").setTitle(Localize_cns("RECHARGE_NEED", row.tier.need));
    elems.get("title").setTitle(row.title);
    elems.get<PrizeRow>("prizes").show(row.tier.prizes);
    elems.get("claim_btn").setTitle(Localize_cns(row.tier.claimed ? "RECHARGE_CLAIMED" : "RECHARGE_CLAIM"));
    elems.get("claim_btn").setEnabled(!row.tier.claimed && row.reached >= row.tier.need);
  }

  std::vector<Tier> tiers;
  UIScrollList rows;
  Countdown countdown;
};

REGISTER_WND(RechargeActivityFrame, {.path = "Pay/RechargeActivityFrame"});

}  // namespace
