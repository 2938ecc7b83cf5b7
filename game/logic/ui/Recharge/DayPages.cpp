// The pages that have presents for each day on which the player buys diamonds.

#include "game/logic/activity/Aims.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/Recharge/AllActivityFrame.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Recharge.h"

namespace {

class DayPage : public AllActivityBaseWnd {
 public:
  using AllActivityBaseWnd::AllActivityBaseWnd;

 protected:
  struct Day {
    int number = 0;
    RechargeOffer::Tier data;
  };
  virtual std::string about(const RechargeOffer::Tier& today) const = 0;

  void onLoad() override {
    buildHeader();
    days.create(elem<Scroll>("scroll"), {.row = {WIDTH - 10, 112}},
                {
                    panel("bg", "wuPinhengTiao", {0, 0, WIDTH - 10, 112}),
                    panel("cur_day", "hdxt_bg14", {0, 0, WIDTH - 10, 112}).untouched(),
                    picture("clock", "hdxt_clock", {20, 32, 48, 48}).untouched(),
                    label("day", "ht_24_lc_stroke", {80, 36, 120, 40}),
                    control<IconRow<ItemIcon>>("prizes", {210, 16, 280, 80}),
                    picture("given", "yiFaFang", {530, 33, 46, 46}).untouched(),
                    label("missed", "ht_20_cc", {490, 36, 110, 40}).says("HAD_TIME").colour("gray"),
                },
                {&DayPage::fillDay, this});
    refreshOn(ALL_ACTIVITY_UPDATE_EVENT);
  }

  void refresh() override {
    showEnd();
    const size_t today = size_t(offer().day) - 1;
    std::vector<Day> all;
    for (const auto& tier : offer().tiers) all.push_back({int(all.size()) + 1, tier});
    const bool isDay = today < all.size();
    elem("tips_statue")
        .setTitle(isDay ? Localize_cns("ACTIVITY_TIME_FROM_NOW", offer().day,
                                       Localize_cns(all[today].data.given ? "YILINGQU" : "WEILINGQU"))
                        : "");
    tell(isDay ? about(all[today].data) : "");
    days.show(std::move(all));
  }

  void fillDay(ElemList& elems, const Day& day) {
    elems.get("day").setTitle(Localize_cns("BLEEDING_DAY", day.number));
    elems.get("cur_day").setVisible(day.number == offer().day);
    const bool missed = !day.data.given && day.number < offer().day;
    elems.get("clock").setVisible(!day.data.given && !missed);
    elems.get("given").setVisible(day.data.given);
    elems.get("missed").setVisible(missed);
    elems.get<IconRow<ItemIcon>>("prizes").show(day.data.prizes);
  }

  RecordList<Day> days;
};

// The first days of a new player.
struct CreatRoleRechargeWindow final : DayPage {
  using DayPage::DayPage;
  std::string about(const RechargeOffer::Tier&) const override { return Localize_cns("ALL_ACTIVITY_CONTENT4"); }
};

struct LimitDailyRechargeWindow final : DayPage {
  using DayPage::DayPage;
  void askServer() override { Send<C2G_PLAYER_RECHARGE_EVERY_DAY_PRICE>(); }
  std::string about(const RechargeOffer::Tier& today) const override {
    return Localize_cns("ALL_ACTIVITY_CONTENT5", today.need);
  }

  RechargeMissions getShowMissonList() const override {
    RechargeMissions missions{Localize_cns("RECHARGE_MISSON_TITLE1"), {}};
    for (const auto& mission : offer().missions)
      missions.list.push_back(
          {Localize_cns("RECHARGE_MISSON_TITLE2", mission.need), "", mission.prizes, false, mission.given > 0});
    return missions;
  }
};

const RegisterPage<CreatRoleRechargeWindow> CREAT_ROLE_RECHARGE({.name = DAILY_RECHARGE, .image = "hdxt_bt2"});
const RegisterPage<LimitDailyRechargeWindow> LIMIT_DAILY_RECHARGE({.name = "dailyRechargeLimitTime",
                                                                   .image = "hdxt_bt8"});
// Until the present of the day is earned. Before the first purchase another offer stands there.
const RegisterMapOffer OFFER(
    {.key = DAILY_RECHARGE,
     .button = "daily_push_bg",
     .image = "chuangJiaoMeiRiChongZhi",
     .isOpen = [] { return VipSystem::hasPaid() && isNewPlayer() && getSaveRecord(DAILY_RECHARGE).isNothing(); },
     .click = [] { showAllActivityFrame(DAILY_RECHARGE); }});

}  // namespace
