// The pages whose prizes wait at so many diamonds, bought or spent.

#include <algorithm>

#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/Recharge/TierPrize.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Draws a list of tiers and lets the hero take their prizes. Opening sends applyRechargeInfo();
// the update event leads to refresh(), then draw(), which prepares the tiers, and
// refreshItemWindow(), which fills a row. Derived pages supply the texts and switches in face(),
// their request, and claim() where prizes must be fetched.
class TierPage : public AllActivityBaseWnd {
 public:
  using AllActivityBaseWnd::AllActivityBaseWnd;
  // Other servers may tell no end: then the offer goes on. One without steps is over.
  bool isOver() const override {
    // The end time is consulted only if there is one. An empty list ends the offer except where
    // prizes can be earned again.
    return isOff() || (offer().tiers.empty() && !face().again) || (offer().etime && AllActivityBaseWnd::isOver());
  }

 protected:
  // A copy of the server's tier with its original position, which would otherwise be lost when
  // draw() filters and sorts.
  struct Tier {
    int number = 0;  // its place in the offer, from 1
    RechargeOffer::Tier data;
  };
  // Some pages fill this by position, so a new field belongs at the end: one put in the middle
  // would shift their true values to other switches.
  struct Face {
    const char *caption, *info;
    const char* total = nullptr;                            // what has been reached so far
    bool withClock = false, counts = false, again = false;  // the end's; on the button; a prize can be earned again
    bool asTold = false;                                    // in the server's order, not by what they ask for
    bool comeAlone = false;                                 // prizes are issued as soon as the total is reached
  };
  virtual Face face() const = 0;
  virtual std::string about() const { return Localize_cns(face().info); }
  virtual void applyRechargeInfo() = 0;
  virtual void claim(const Tier&) {}  // nothing where prizes come by themselves
  // If true, draw() leaves the page as it was once the offer is off.
  virtual bool staysWhenOff() const { return false; }

  void onLoad() override {
    // Must come first, as the scroll used below is not created in this class.
    buildHeader();
    tiers.create(elem<Scroll>("scroll"), {.row = {555, 118}, .centred = true},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 555, 118}),
                     label("caption", "ht_18_lc", {10, 26, 126, 30}).says(face().caption).colour("navajowhite"),
                     picture("diamond", "zhuanShi", {10, 58, 30, 30}).untouched(),
                     label("need", "ht_22_lc_stroke", {44, 58, 90, 30}),
                     control<IconRow<TierPrize>>("prizes", {142, 16, 270, 70}),
                     button("btn", "anNiu2_default", {428, 24, 120, 70}),
                     label("badge", "ht_18_cc_stroke", {521, 12, 34, 34}).onPicture("tongYong_ciShuBg1").untouched(),
                     picture("dacheng", "weiDaCheng", {428, 24, 120, 70}).untouched(),
                 },
                 {&TierPage::refreshItemWindow, this});
    tiers.on("btn", {&TierPage::onClickBtn, this});
    refreshOn(ALL_ACTIVITY_UPDATE_EVENT);
    // Pages with repeatable prizes do not listen to the hero's news.
    if (!face().again) whileShown(HERO_INFO_UPDATE, &TierPage::onHeroInfo);
  }
  void askServer() override { applyRechargeInfo(); }
  // While an answer is due only the waiting look is redrawn. Calling refresh() would end the wait
  // and show old progress as if the server had just told it.
  void onHeroInfo() { waits ? drawWaiting() : refresh(); }
  // Sets the state that lasts until refresh() clears it.
  bool showWaiting() override {
    waits = true;
    drawWaiting();
    return true;
  }
  // Where the server's order is kept, the tiers appear at once with no progress; other pages show
  // their text over an empty list.
  void drawWaiting() {
    if (face().asTold) return draw(false);
    tell(about());
    tiers.show({});
  }

  void refresh() override {
    waits = false;
    draw(true);
  }
  // With isTold false the progress is not yet known, so the total reads 0 and no tier is open or
  // given.
  void draw(bool isTold) {  // how far he is
    // Comes before any change, so the last picture stays whole.
    if (isOff() && staysWhenOff()) return;
    showEnd(face().withClock ? offer().etime + 1 : 0);  // 23:59:59 is midnight
    if (face().asTold || !offer().tiers.empty())        // else the last total stays
      elem("tips_statue").setTitle(face().total ? Localize_cns(face().total, isTold ? offer().reached : 0) : "");
    tell(about());
    std::vector<Tier> all;
    // Numbered before filtering and sorting, so the number remains the place in the offer that
    // some claims send.
    for (const auto& tier : offer().tiers) all.push_back({int(all.size()) + 1, tier});
    // Clears the copies only; the offer keeps its values.
    if (!isTold)
      for (Tier& tier : all) tier.data.open = tier.data.given = 0;
    // These prizes need no claim, so open is 0 and given follows from the total: with 500 reached,
    // tiers at 100 and 500 are given and one at 1000 is not.
    if (face().comeAlone)
      for (Tier& tier : all) tier.data.open = 0, tier.data.given = isTold && offer().reached >= tier.data.need;
    // A tier without prizes gets no row on these pages.
    if (face().again) std::erase_if(all, [](const Tier& tier) { return tier.data.prizes.empty(); });
    // Stable, so tiers with equal needs keep the server's order: needs of 500, 100, 500 come out
    // as numbers 2, 1, 3.
    if (!face().asTold) std::ranges::stable_sort(all, {}, [](const Tier& tier) { return tier.data.need; });
    tiers.show(std::move(all));
  }

  void refreshItemWindow(ElemList& elems, const Tier& tier) {
    // The binding names all the members of the offer's tier in their order, so a field added there
    // must be added here too.
    const auto& [need, prizes, open, given, itemId, qudao] = tier.data;
    // True for a tier whose prizes were taken and can be earned again while the offer lasts; its
    // button then leads to a purchase.
    const bool again = face().again && given && !open && !isOver();
    elems.get("need").setTitle(std::to_string(need));
    auto& cells = elems.get<IconRow<TierPrize>>("prizes");
    cells.gap = 30;
    cells.show(prizes, &showCounted<TierPrize>);
    // The button and the picture below have opposite conditions, so one of them is always shown.
    // Open 2 gives the claim button; open 0 and given 1 gives the purchase button on a repeatable
    // page and the given picture elsewhere.
    elems.get("btn").setVisible(open || again);
    elems.get("btn").setTitle(Localize_cns(again ? "CHONG_ZHI" : "LINGQU"));
    // A single waiting prize needs no number; the badge starts at 2.
    elems.get("badge").setVisible(face().counts && open > 1);
    elems.get("badge").setTitle(std::to_string(open));
    elems.get("dacheng").setVisible(!open && !again);
    elems.get("dacheng").setImage(given ? "yiFaFang" : "weiDaCheng");
  }

  // Without an open prize the button is visible only for buying again, so the click opens the
  // purchase window.
  void onClickBtn(const Tier& tier) { tier.data.open ? claim(tier) : showPayFrame(); }

  RecordList<Tier> tiers;
  bool waits = false;  // for how far he is, whatever the hero's news say
};

// Whoever reaches a tier again can take its prizes again.
class RebatePage : public TierPage {
 public:
  using TierPage::TierPage;

 protected:
  // The base builds the page first; then closing windows are watched as well.
  void onLoad() override {
    TierPage::onLoad();
    whileShown(UI_HIDE, &RebatePage::onUIHideEvent);
  }
  bool staysWhenOff() const override { return true; }
  // A purchase may have changed the progress, so the state is requested when the purchase window
  // closes. The window is recognised by its class name as text.
  void onUIHideEvent(const UIHideEvent& event) {
    if (event.window->classname() == "PayFrame") applyRechargeInfo();
  }
};

struct ActivityRechargeWindow final : RebatePage {
  using RebatePage::RebatePage;
  void onLoad() override { RebatePage::onLoad(); }
  std::string record() const override { return "limitRebate"; }
  // By position: no total, then withClock, counts and again.
  Face face() const override { return {"CHONG_ZHI", "XIANSHICHONGZHISHUOMING", nullptr, true, true, true}; }
  void applyRechargeInfo() override { Send<C2G_RECHARGE_REBATE_QUERY>(); }
  // The tier is identified by its itemId. The state is requested after the claim, so that the
  // answer can include it.
  void claim(const Tier& tier) override {
    Send<C2G_RECHARGE_REBATE_PRIZE>({tier.data.itemId});
    applyRechargeInfo();
  }

  // What all players reach together.
  RechargeMissions getShowMissonList() const override {
    // The empty result has an empty title, which stands for an offer without missions.
    if (offer().missions.empty()) return {};
    RechargeMissions missions{Localize_cns("RECHARGE_MISSON_TITLE3"), {}};
    // The same common count is set against the need of each mission: at 300, missions for 200 and
    // 500 both show 300 beside their own need.
    for (const auto& mission : offer().missions)
      missions.list.push_back({Localize_cns("RECHARGE_MISSON_TITLE4", mission.need),
                               Localize_cns("RECHARGE_MISSON_CONTENT1", offer().missionCount, mission.need),
                               mission.prizes});
    return missions;
  }
};

struct ActivityRechargeNewWindow final : RebatePage {
  using RebatePage::RebatePage;
  std::string record() const override { return "limitRebate2"; }
  Face face() const override { return {"CHONG_ZHI", "XIANSHICHONGZHISHUOMING", nullptr, true, true, true}; }
  std::string about() const override {  // several small purchases are no large one
    return RebatePage::about() + "#br" + Localize_cns("XIANSHICHONGZHISHUOMING2");
  }
  void applyRechargeInfo() override { Send<C2G_RECHARGE_SINGLE_REBATE_QUERY>(); }
  // The same two steps as on the other rebate page, but with the request for single purchases.
  void claim(const Tier& tier) override {
    Send<C2G_RECHARGE_SINGLE_REBATE_PRIZE>({tier.data.itemId});
    applyRechargeInfo();
  }
};

struct DailyAccRechargeWindow final : TierPage {
  using TierPage::TierPage;
  Face face() const override {
    return {.caption = "ALL_ACTIVITY_CONTENT7",
            .info = "ALL_ACTIVITY_CONTENT15",
            .total = "ALL_ACTIVITY_CONTENT16",
            .counts = true,
            .asTold = true};
  }
  void applyRechargeInfo() override { Send<C2G_PLAYER_EVE_DAY_ACCU_PAY>(); }
  // Sends the position counted from 1. The list is neither sorted nor filtered here, so it is also
  // the row's position.
  void claim(const Tier& tier) override { Send<C2G_PLAYER_GIVE_EVE_DAY_ACCU_PAY>({offer().actkey, tier.number}); }
};

struct DailyAccConsumeWindow final : TierPage {
  using TierPage::TierPage;
  bool leadsToShop() const override { return false; }
  // Leaves counts off, so no badge appears even if several prizes wait.
  Face face() const override {
    return {.caption = "ALL_ACTIVITY_CONTENT10",
            .info = "ALL_ACTIVITY_CONTENT17",
            .total = "ALL_ACTIVITY_CONTENT18",
            .asTold = true};
  }
  void applyRechargeInfo() override { Send<C2G_PLAYER_EVE_DAY_ACCU_CONSUME>(); }
  void claim(const Tier& tier) override { Send<C2G_PLAYER_GIVE_EVE_DAY_ACCU_CONSUME>({offer().actkey, tier.number}); }
};

struct LimitRechargWindow final : TierPage {
  using TierPage::TierPage;
  std::string record() const override { return "limitRecharge"; }
  bool staysWhenOff() const override { return true; }
  Face face() const override {
    // By position, the last value is withClock; the remaining switches stay false, so the tiers
    // are sorted by need.
    return {"ALL_ACTIVITY_CONTENT7", "ALL_ACTIVITY_CONTENT9", "XIANSHIHUIKUI_DANGQIAN", true};
  }
  void applyRechargeInfo() override { Send<C2G_PLAYER_RECHARGE_ACCUMULATIVE>(); }
  // Names the tier by its need and qudao, since sorting may have moved its row. No new request
  // follows; the row changes with the next update event or hero news.
  void claim(const Tier& tier) override {
    Send<C2G_GIVE_RECHARGE_ACCUMULATIVE>({offer().actkey, tier.data.need, tier.data.qudao});
  }
};

// Prizes arrive without a claim, so claim() is left as the base has it, doing nothing.
struct LimitConsumeActivityWindow final : TierPage {
  using TierPage::TierPage;
  bool leadsToShop() const override { return false; }
  Face face() const override {
    return {.caption = "ALL_ACTIVITY_CONTENT10",
            .info = "ALL_ACTIVITY_CONTENT11",
            .total = offer().reached ? "XIANSHIXIAOFEI_DANGQIAN" : nullptr,
            .withClock = true,
            .comeAlone = true};
  }
  void applyRechargeInfo() override { Send<C2G_CONSUME_ACCUMULATIVE>(); }
};

// Constructing these constants during static initialisation registers the pages; nothing else
// refers to them.
const RegisterPage<ActivityRechargeWindow> ACTIVITY_RECHARGE({.name = "activityRecharge",
                                                              .image = "hdxt_bt4",
                                                              .panel = "activityRechargeWnd"});
const RegisterPage<ActivityRechargeNewWindow> ACTIVITY_RECHARGE_NEW({.name = "newActivityRecharge",
                                                                     .image = "hdxt_bt12",
                                                                     .panel = "newWctivityRechargeWnd"});
const RegisterPage<DailyAccRechargeWindow> DAILY_ACC_RECHARGE({.name = "dailyAccRecharge",
                                                               .image = "hdxt_bt10",
                                                               .panel = "AccRechargeWnd"});
const RegisterPage<DailyAccConsumeWindow> DAILY_ACC_CONSUME({.name = "dailyAccConsume",
                                                             .image = "hdxt_bt9",
                                                             .panel = "AccConsumeWnd"});
const RegisterPage<LimitRechargWindow> LIMIT_RECHARG({.name = "limitRechargActivity",
                                                      .image = "hdxt_bt3",
                                                      .panel = "limitRechargWnd"});
const RegisterPage<LimitConsumeActivityWindow> LIMIT_CONSUME_ACTIVITY({.name = "limitConsumeActivity",
                                                                       .image = "hdxt_bt5",
                                                                       .panel = "limitConsumeActivityWnd"});

}  // namespace
