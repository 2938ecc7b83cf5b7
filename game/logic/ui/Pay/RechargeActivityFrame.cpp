#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The prizes of every open activity for the diamonds that the player has bought.
struct RechargeActivityFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("RECHARGE_TITLE");
    CreateElem({
        label("reached", "ht_24_lc", {34, 84, 280, 36}).colour("gold"),
        label("time", "ht_20_rc", {320, 84, 286, 36}).colour("navajowhite"),
        scroll("scroll", {25, 132, 600, 700}),
    });
    tiers.create(elem<Scroll>("scroll"), {.row = {590, 164}, .none = "RECHARGE_NONE"},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 590, 164}),
                     label("need", "ht_24_lc_stroke", {20, 10, 270, 36}),
                     label("title", "ht_20_rc", {290, 10, 280, 36}).colour("navajowhite"),
                     control<IconRow<ItemIcon>>("prizes", {24, 58, 400, 86}),
                     button("claim_btn", "anNiu2_default", {432, 66, 140, 70}),
                 },
                 {&RechargeActivityFrame::fillRow, this});
    tiers.on("claim_btn", {&RechargeActivityFrame::claim, this});
    refreshOn(PUSH_ACTIVITY_REFRESH);
  }

  void onHide() override {
    countdown.stop();
    SlideWnd::onHide();
  }

  void refresh() override {
    const auto& activities = ActivitySystem::getInstance().getAllRechergeActivity();
    std::vector<Tier> all;
    for (const RechargeActivity& activity : activities)
      for (size_t i = 0; i < activity.tiers.size(); ++i)
        all.push_back({activity.name, activity.title, int(i), activity.reached, activity.tiers[i]});
    tiers.show(std::move(all));
    elem("reached").setVisible(!activities.empty());
    elem("time").setVisible(!activities.empty());
    if (activities.empty()) return countdown.stop();
    elem("reached").setTitle(Localize_cns("RECHARGE_REACHED", activities[0].reached));
    countdown.start(activities[0].end,
                    [this](int64_t left) { elem("time").setTitle(Localize_cns("RECHARGE_LEFT", clockText(left))); },
                    {[] { ActivitySystem::getInstance().dropEnded(); }});
  }

  struct Tier {
    std::string activity, title;
    int number, reached;
    RechargeActivity::Tier tier;
  };

  void claim(const Tier& row) { Send<C2G_RECHARGE_PRIZE>({.name = row.activity, .tier = row.number}); }
  void fillRow(ElemList& elems, const Tier& row) {
    elems.get("need").setTitle(Localize_cns("RECHARGE_NEED", row.tier.need));
    elems.get("title").setTitle(row.title);
    elems.get<IconRow<ItemIcon>>("prizes").show(row.tier.prizes);
    elems.get("claim_btn").setTitle(Localize_cns(row.tier.claimed ? "RECHARGE_CLAIMED" : "RECHARGE_CLAIM"));
    elems.get("claim_btn").setEnabled(!row.tier.claimed && row.reached >= row.tier.need);
  }

  RecordList<Tier> tiers;
  Countdown countdown;
};

REGISTER_WND(RechargeActivityFrame, {.stopsHero = true});
const RegisterMapOffer OFFER({.key = "activityRecharge",
                              .button = "activityRecharge_bg",
                              .image = "chongZhiHuoDongAN",
                              .room = {100, 80},
                              .priority = 10,
                              .isOpen = [] { return ActivitySystem::getInstance().isAnyOpen(); },
                              .window = "RechargeActivityFrame",
                              .inEveryMode = true});

}  // namespace
