// The pages that have presents for each day on which the player buys diamonds.

#include "game/logic/activity/Aims.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/Recharge/AllActivityFrame.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Recharge.h"
#include "launch/define.h"
#include "rules/Recharge.h"
#include "rules/Tables.h"

namespace {

// Draws a row for each tier, numbered from 1, and marks the row of the current day. What differs
// between the offers comes from tiers, about and isClaimed. The latter two are handed today's row
// by refresh, or nullptr when the day has no row.
class DayPage : public AllActivityBaseWnd {
 public:
  using AllActivityBaseWnd::AllActivityBaseWnd;

 protected:
  struct Day {
    int number = 0;
    RechargeOffer::Tier data;
  };
  virtual std::vector<RechargeOffer::Tier> tiers() const { return offer().tiers; }
  int day() const {  // by the clock: the hero's news can come before those of the offers
    // Calendar days of the server are counted, not spans of 24 hours: an offer that starts late in
    // the evening is on its second day after midnight. Without a start time the day that came with
    // the offer is used.
    return offer().stime ? int(serverDay(GetServerTime()) - serverDay(offer().stime)) + 1 : offer().day;
  }
  virtual std::string about(const Day* today) const = 0;  // nothing when the offer has no such day
  virtual bool isClaimed(const Day* today) const = 0;

  void onLoad() override {
    buildHeader();
    elem("tips_statue").setTitle(Localize_cns("CHONGZHIHINI"));
    days.create(elem<Scroll>("scroll"), {.row = {573, 112}, .centred = true},
                {
                    panel("bg", "wuPinhengTiao", {0, 0, 573, 112}),
                    panel("cur_day", "hdxt_bg14", {0, 0, 573, 112}).untouched(),
                    picture("clock", "hdxt_clock", {16, 32, 48, 48}).untouched(),
                    label("day", "ht_24_lc_stroke", {74, 36, 100, 40}),
                    control<IconRow<ItemIcon>>("prizes", {168, 16, 296, 80}),
                },
                {&DayPage::fillDay, this});
  }

  void refresh() override {
    std::vector<Day> all;
    for (const auto& tier : tiers()) all.push_back({int(all.size()) + 1, tier});
    // This points into all, so it must not be used after all has been moved into the list at the
    // end.
    const Day* today = findBy(all, &Day::number, day());
    // The day and its state are written only while the offer runs; otherwise this method leaves
    // that line alone.
    if (!isOff()) {
      showEnd(0, nullptr);
      const char* state = isClaimed(today) ? "YILINGQU" : "WEILINGQU";
      elem("tips_statue").setTitle(Localize_cns("ACTIVITY_TIME_FROM_NOW", day(), Localize_cns(state)));
    }
    tellToday(about(today));
    days.show(std::move(all));
  }

  void fillDay(ElemList& elems, const Day& each) {
    elems.get("day").setTitle(Localize_cns("BLEEDING_DAY", each.number));
    // The mark goes by the same day() as refresh. A day past the last row marks none.
    elems.get("cur_day").setVisible(each.number == day());
    auto& cells = elems.get<IconRow<ItemIcon>>("prizes");
    cells.gap = 28;
    cells.show(each.data.prizes, &showWithCount);
  }

  RecordList<Day> days;
};

// The first days of a new player.
struct CreatRoleRechargeWindow final : DayPage {
  using DayPage::DayPage;
  void onLoad() override {
    DayPage::onLoad();
    // isClaimed reads a record of the hero here, so the page follows his news.
    refreshOn(HERO_INFO_UPDATE);
  }
  // The days come from the table instead of the offer: the rows with offer 1, in the order of the
  // table, which gives them their numbers. Only the prizes are filled in; this is enough, because
  // isClaimed and about look at no tier here.
  std::vector<RechargeOffer::Tier> tiers() const override {
    std::vector<RechargeOffer::Tier> days;
    for (const auto& day : tableRows<EveryDayFirstPayConfig>("Recharge/EveryDayFirstPayConfig.csv"))
      if (day.offer == 1) days.push_back({.prizes = day.prizes()});
    return days;
  }
  // The record alone answers, whatever the day. The icon on the map goes by the same one, so both
  // change together.
  bool isClaimed(const Day*) const override { return !getSaveRecord(DAILY_RECHARGE).isNothing(); }
  std::string about(const Day*) const override { return Localize_cns("ALL_ACTIVITY_CONTENT4"); }
};

struct LimitDailyRechargeWindow final : DayPage {
  using DayPage::DayPage;
  void onLoad() override {
    DayPage::onLoad();
    refreshOn(ALL_ACTIVITY_UPDATE_EVENT);
  }
  void askServer() override { Send<C2G_PLAYER_RECHARGE_EVERY_DAY_PRICE>(); }
  bool showWaiting() override { return true; }  // until then the last state stays
  // A day without a row counts as not claimed.
  bool isClaimed(const Day* today) const override { return today && today->data.given == 1; }
  std::string about(const Day* today) const override {
    constexpr int FOR_DEVELOPERS = 5000;  // who see the line on every day
    // Outside the days of a running offer the line is left out. With GAME_DEBUG it stays and names
    // FOR_DEVELOPERS in place of the tier's need, but an offer that is off has no line even then.
    if (isOff() || (!today && !launcher().GAME_DEBUG)) return "";
    return Localize_cns("ALL_ACTIVITY_CONTENT5", today ? today->data.need : FOR_DEVELOPERS);
  }

  RechargeMissions getShowMissonList() const override {
    // Empty missions have an empty title, by which AllActivityFrame hides its mission button.
    if (isOff()) return {};
    RechargeMissions missions{Localize_cns("RECHARGE_MISSON_TITLE1"), {}};
    // Each mission becomes a line of its own, with its need in the title and its prizes beside it.
    for (const auto& mission : offer().missions)
      missions.list.push_back({Localize_cns("RECHARGE_MISSON_TITLE2", mission.need), "", mission.prizes});
    return missions;
  }
};

// The icon on the map opens the page by this same key, so the two must stay equal.
const RegisterPage<CreatRoleRechargeWindow> CREAT_ROLE_RECHARGE({.name = DAILY_RECHARGE,
                                                                 .image = "hdxt_bt2",
                                                                 .panel = "creatRoleRechargeWnd"});
const RegisterPage<LimitDailyRechargeWindow> LIMIT_DAILY_RECHARGE({.name = "dailyRechargeLimitTime",
                                                                   .image = "hdxt_bt8",
                                                                   .panel = "limitDailyRechargeWnd"});
// The icon stands on the map until today's present is earned. Before the first purchase another offer has its place.
const RegisterMapOffer OFFER(
    {.key = DAILY_RECHARGE,
     .button = "daily_push_bg",
     .image = "chuangJiaoMeiRiChongZhi",
     .isOpen = [] { return VipSystem::hasPaid() && isNewPlayer() && getSaveRecord(DAILY_RECHARGE).isNothing(); },
     .click = [] { showAllActivityFrame(DAILY_RECHARGE); }});

}  // namespace
