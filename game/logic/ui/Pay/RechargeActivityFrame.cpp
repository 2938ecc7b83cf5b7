/*
 * Lists the prize tiers of the open recharge activities, with a few lines on top that tell how
 * much each has counted and how long it lasts. refresh flattens the activities into one list of
 * tiers, lays out the lines on top, and then starts a countdown to the nearest end. The
 * countdown's tick writes the remaining times, and its end drops what is over from ActivitySystem.
 * Claiming sends a request to the server, and the rows change when the activities are refreshed.
 */
#include <algorithm>

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr float TOP = 84, LINE = 36, BOTTOM = 832;
// Activities beyond the third get no line on top, but their tiers are still in the list.
constexpr size_t MOST_HEADS = 3;

// The prizes of every open activity for the diamonds that the player has bought.
struct RechargeActivityFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("RECHARGE_TITLE");
    CreateElem({
        label("activity", "ht_20_lc", {34, TOP, 196, LINE}).repeated(MOST_HEADS, 1, {0, LINE}).fits().colour("gold"),
        label("reached", "ht_20_cc", {234, TOP, 194, LINE}).repeated(MOST_HEADS, 1, {0, LINE}).fits(),
        label("time", "ht_20_rc", {432, TOP, 174, LINE})
            .repeated(MOST_HEADS, 1, {0, LINE})
            .fits()
            .colour("navajowhite"),
        scroll("scroll", {25, TOP, 600, BOTTOM - TOP}),
        button("shop", "anNiu2_default", {20, 868, 220, 78}, &RechargeActivityFrame::onShop).says("GO_TO_RECHARGE"),
    });
    tiers.create(elem<Scroll>("scroll"), {.row = {590, 164}, .none = "RECHARGE_NONE"},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 590, 164}),
                     label("need", "ht_24_lc_stroke", {20, 10, 270, 36}).fits(),
                     label("title", "ht_20_rc", {290, 10, 280, 36}).fits().colour("navajowhite"),
                     control<IconRow<ItemIcon>>("prizes", {24, 58, 400, 86}),
                     button("claim_btn", "anNiu2_default", {432, 66, 140, 70}),
                 },
                 {&RechargeActivityFrame::fillRow, this});
    tiers.on("claim_btn", {&RechargeActivityFrame::claim, this});
    refreshOn(PUSH_ACTIVITY_REFRESH);
  }

  void onHide() override {
    // The tick writes into the labels of this window, so it is stopped as soon as the window is
    // hidden. The next refresh starts it again.
    countdown.stop();
    SlideWnd::onHide();
  }

  void refresh() override {
    const auto& activities = ActivitySystem::getInstance().getAllRechergeActivity();
    // Each tier is copied together with what its activity has counted, so a row can be drawn and
    // claimed without looking up the activity again.
    std::vector<Tier> all;
    for (const RechargeActivity& activity : activities)
      for (size_t i = 0; i < activity.tiers.size(); ++i)
        all.push_back({activity.name, activity.title, int(i), activity.reached, activity.tiers[i]});
    // Tiers that can be claimed move to the top. Within both parts the order of activities and
    // tiers stays as it was.
    std::ranges::stable_partition(all, &Tier::waits);
    showHeads(activities);  // they decide how much room the list has
    tiers.show(std::move(all));
    // One countdown serves all activities, so it runs to the earliest end.
    const auto first = std::ranges::min_element(activities, {}, &RechargeActivity::end);
    // With nothing open there is no end to count to, and a countdown from before must not go on.
    if (first == activities.end()) return countdown.stop();
    countdown.start(first->end, [this](int64_t) { showTimes(); }, {[] { ActivitySystem::getInstance().dropEnded(); }});
  }

  // Each activity counts for itself what has been bought, and ends on its own day.
  void showHeads(const std::vector<RechargeActivity>& activities) {
    // The spare lines are hidden below, and their activities are not read: with two activities,
    // index 2 would lie beyond the end.
    const size_t heads = std::min<size_t>(activities.size(), MOST_HEADS);
    for (size_t i = 0; i < MOST_HEADS; ++i) {
      for (const char* part : {"activity", "reached", "time"}) elem(part, i).setVisible(i < heads);
      if (i >= heads) continue;
      elem("activity", i).setTitle(activities[i].title);
      elem("reached", i).setTitle(Localize_cns("RECHARGE_REACHED", activities[i].reached));
    }
    // The list begins under the last line and gives up the room it takes. Two lines put it at 84 +
    // 72 + 12 = 168 with a height of 664; without any it begins at 96 and is 736 high.
    const float top = TOP + LINE * float(heads) + 12;
    elem("scroll").setPos(25, top);
    elem("scroll").setSize(600, BOTTOM - top);
  }
  // Reads the activities anew on each tick and writes the same lines that showHeads made visible.
  // A time that has passed is shown as 0 and not as a negative one.
  void showTimes() {
    const auto& activities = ActivitySystem::getInstance().getAllRechergeActivity();
    for (size_t i = 0; i < std::min<size_t>(activities.size(), MOST_HEADS); ++i)
      elem("time", i).setTitle(
          Localize_cns("RECHARGE_LEFT", daysLeftText(std::max<int64_t>(0, activities[i].end - GetServerTime()))));
  }

  // One row of the list. `number` is the place of the tier within its own activity, counted from
  // 0. It is not the place in the list, which the sorting changes.
  struct Tier {
    std::string activity, title;
    int number, reached;
    RechargeActivity::Tier tier;
    // Exactly the needed amount is enough. The same test decides the order of the rows and whether
    // the button can be touched.
    bool waits() const { return !tier.claimed && reached >= tier.need; }
  };

  void onShop() { showPayFrame(); }
  // The name and the number together tell the server which tier is meant.
  void claim(const Tier& row) { Send<C2G_RECHARGE_PRIZE>({.name = row.activity, .tier = row.number}); }
  void fillRow(ElemList& elems, const Tier& row) {
    elems.get("need").setTitle(Localize_cns("RECHARGE_NEED", row.tier.need));
    elems.get("title").setTitle(row.title);
    elems.get<IconRow<ItemIcon>>("prizes").show(row.tier.prizes);
    elems.get("claim_btn").setTitle(Localize_cns(row.tier.claimed ? "RECHARGE_CLAIMED" : "RECHARGE_CLAIM"));
    elems.get("claim_btn").setEnabled(row.waits());
  }

  RecordList<Tier> tiers;
  Countdown countdown;
};

REGISTER_WND(RechargeActivityFrame, {.stopsHero = true});
const RegisterMapOffer OFFER({.key = "activityRecharge",
                              .button = "activityRecharge_bg",
                              .image = "chongZhiHuoDongAN",
                              .room = {100, 0},
                              .priority = 10,
                              .isOpen = [] { return ActivitySystem::getInstance().isAnyOpen(); },
                              .window = "RechargeActivityFrame",
                              .inEveryMode = true,
                              .staysOn = true});

}  // namespace
