#include <algorithm>

#include "engine/device/Device.h"
#include "engine/stage/Stage.h"
#include "game/logic/activity/Welfare.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Welfare/WelfarePage.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/vip/PaySystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pay.h"
#include "launch/framework/SdkHelper.h"
#include "rules/Tables.h"
#include "rules/Welfare.h"

namespace {

struct PrizeConfig : Singleton<PrizeConfig> {
  const std::map<int, std::map<int, SignInPrize>> months =
      rowsBy(&SignInPrize::month, &SignInPrize::day, tableRows<SignInPrize>("Welfare/PrizeConfig.csv"));
};

constexpr int IN_LINE = 4;
constexpr Size CELL{146, 116};
constexpr float GAP = 4;

// A prize for each day that the player comes, one more for buying diamonds on it, and the month card.
struct EverydayWindow final : WelfarePage {
  using WelfarePage::WelfarePage;

  void onLoad() override {
    const bool sellsCards = SdkHelper::getInstance().getBoolConfigDef("CanBuyMonthCard", true);
    CreateElem({
        panel("card", "tips", {20, 0, 600, 150}),
        picture("no_card", "chongZhiZheGaiTu", {20, 0, 600, 150}),
        control<TabRow>("tabs", {20, 158, 310, 44}).on(CHECK_CHANGE, &EverydayWindow::onClickTab),
        label("vip_tips", "ht_18_lc", {336, 158, 284, 44}).colour("gold"),
        scroll("days", {20, 208, 600, 500}),
    });
    CreateElem(
        {
            picture("month_card", "monthCard", {18, 22, 104, 104}),
            label("title", "ht_24_lc_stroke", {140, 8, 290, 34}).says("MONTH_CARD_TITLE").colour("gold"),
            label("at_once", "ht_18_lc", {140, 40, 290, 24}).says("WAEHORN13"),
            label("a_day", "ht_18_lc", {140, 64, 290, 24}),
            richLabel("more", "ht_18_lc", {140, 88, 290, 24}).says("WAEHORN15"),
            label("days_left", "ht_18_lc", {140, 114, 290, 26}).colour("lime"),
            label("price", "ht_20_cc", {428, 12, 156, 32}),
            button("buy_btn", "anNiu2_default", {428, 52, 156, 70}, &EverydayWindow::onClickBuyYueKa)
                .says("BUY_HAOJIAO"),
            button("get_btn", "anNiu2_default", {428, 52, 156, 70}, &EverydayWindow::onWarHorn).says("WAEHORN6"),
            rowOf(ANIM_BOX, "get_glow", {428, 52, 156, 70}).untouched(),
            label("practice", "ht_16_cc", {422, 122, 168, 24}).says("PAY_PRACTICE").fits().colour("gold"),
        },
        &elem("card"));
    elem("card").setVisible(sellsCards);
    elem("no_card").setVisible(!sellsCards);
    elem("a_day").setTitle(XmlConverter::marked(Localize_cns("WAEHORN14") + "#space#DIAMOND 100"));
    days.create(elem<Scroll>("days"), {.row = CELL, .gap = GAP, .inLine = IN_LINE},
                {
                    control<ItemIcon>("icon", {35, 6, 76, 76}),
                    figure("shine", {23, -6, 100, 100}).untouched(),
                    label("name", "ht_16_cc", {0, 86, 146, 24}).untouched(),
                    picture("horn", "songJinJiang", {92, 0, 44, 30}).untouched(),
                    picture("stamp", "yiQianDao", {35, 10, 76, 68}).untouched(),
                    picture("lock", "qianDaoSuo", {35, 6, 76, 76}).untouched(),
                    rowOf(ANIM_BOX, "glow", {27, -2, 92, 92}).untouched(),
                    area("take", {0, 0, 146, 116}),
                    area("over", {0, 0, 146, 116}),
                },
                {&EverydayWindow::fillDay, this});
    for (const char* day : {"take", "over"}) days.on(day, {&EverydayWindow::take, this});
    days.on("icon", {&EverydayWindow::showRechargeTips, this}, LONG_PRESS);
    whileShown(EVERYDAYONLINE_UPDTAE, &EverydayWindow::showDaily);
    whileShown(UPDATE_WELFARE, &EverydayWindow::showDaily);
    refreshOn(VIP_SING_IN_ACTIVITY_UPDATE, VIP_SING_IN_PRIZE_UPDATE);
  }

  void onShow() override {
    isVip = false;
    if (welfare().isVipSignInOpen())
      vipDaysLeft.start(welfare().getVipSignActivityData().etime, [](int64_t) {}, {&EverydayWindow::refresh, this});
  }
  void onHide() override { vipDaysLeft.stop(); }
  void askServer() override { Send<C2G_WAR_HORN_REWARD_INFO>(); }

  void showDaily() {
    isVip = false;
    refresh();
  }
  void refresh() override {
    const bool vipOpen = welfare().isVipSignInOpen();
    isVip &= vipOpen;
    std::vector<TabRow::Item> tabs{{Localize_cns("SIGN_COMMON"), true, welfare().getisGet() == 1, "sign_common"}};
    if (vipOpen) tabs.push_back({Localize_cns("SIGN_RICH"), true, vipDayWaits(), "sign_rich"});
    elem<TabRow>("tabs").show(std::move(tabs), isVip);
    onRefreshWarHorn();
    const int today = isVip ? progress().curDayIndex : signInDay(welfare().getTimes());
    const VipSignDay* vipToday = isVip && progress().isGet ? vipDay(today) : nullptr;
    elem("vip_tips").setVisible(isVip ? vipToday != nullptr : welfare().getisGet() == 1);
    elem("vip_tips")
        .setTitle(vipToday ? Localize_cns("REACH_GOLD_CAN_GET2", vipToday->needRecharge)
                           : Localize_cns("SIGN_IN_TAKE"));
    auto month = isVip ? vipDays() : dailyDays(today);
    if (month.size() > SIGN_IN_DAYS) month.resize(SIGN_IN_DAYS);
    days.show(std::move(month));
    const bool rests = isVip && !progress().isGet;  // until tomorrow: the day that was taken is in view
    const int line = today > SIGN_IN_DAYS ? 0 : std::max(today - 1 - rests, 0) / IN_LINE;
    elem<Scroll>("days").setOffset(float(line) * (CELL.h + GAP), isVip);
  }

  enum State : int { TAKEN, OPEN, LOCKED };
  struct Day {
    Prize prize;
    State state;
    bool shines = false;
    int needRecharge = 0, hornIcon = 0;
  };

  std::vector<Day> dailyDays(int today) const {
    std::vector<Day> all;
    for (const auto& [day, row] : PrizeConfig::getInstance().months.at(signInMonth(welfare().getTimes())))
      all.push_back({row.gift(), stateOf(day - today, welfare().getisGet()), row.cursor, 0, row.hornIcon});
    return all;
  }

  std::vector<Day> vipDays() const {
    std::vector<Day> all;
    for (const VipSignDay& day : welfare().getVipSignActivityData().data) {
      const int from = int(all.size()) + 1 - progress().curDayIndex;
      all.push_back({day.item,
                     from               ? stateOf(from, false)
                     : progress().isGet ? OPEN
                                        : LOCKED,
                     false, day.needRecharge});
    }
    return all;
  }

  static State stateOf(int fromToday, bool waits) {
    return fromToday < 0 || (fromToday == 0 && !waits) ? TAKEN : fromToday ? LOCKED : OPEN;
  }

  void fillDay(ElemList& elems, const Day& day) {
    auto& icon = elems.get<ItemIcon>("icon");
    const PetTemplate* pet = PetSystem::getInstance().config(day.prize.entry);
    const bool isMoney = day.prize.entry == COINS || day.prize.entry == DIAMONDS;
    const std::string count = std::to_string(day.prize.count);
    icon.show(day.prize.entry);
    icon.setCount(isVip ? count : isMoney || day.prize.count > 1 ? "x" + count : "");
    elems.get("name").setTitle(isMoney || isVip ? ""
                               : pet            ? pet->Name
                                                : ItemSystem::getInstance().getItemName(day.prize.entry));
    elems.get("horn").setVisible(day.hornIcon);
    shine(elems.get<ActorViewer>("shine"), day.shines);
    elems.get("stamp").setVisible(day.state == TAKEN);
    elems.get("lock").setVisible(day.state == LOCKED);
    elems.get("take").setVisible(day.state == OPEN);
    elems.get("over").setVisible(day.state == TAKEN);
    auto& glow = elems.get<AnimBox>("glow");
    day.state == OPEN ? glow.play("guideFang") : glow.stop();
  }

  static void shine(ActorViewer& over, bool on) {
    constexpr int GLITTER = 8046;
    over.clear();
    if (!on) return;
    Actor& glitter = over.add(GLITTER, true);
    glitter.scale = 0.8f;
    glitter.play("0");
  }

  void take(const Day& day) {
    if (isVip && progress().isGet && !progress().curCanGet) return showRechargeTips(day);
    if (day.state == OPEN) isVip ? Send<C2G_VIP_SING_IN_GET_PRIZE>() : Send<C2G_QIANDAO_AWARD>();
  }
  void showRechargeTips(const Day& day) {
    if (isVip) tip("REACH_GOLD_CAN_GET", day.needRecharge);
  }

  void onClickTab(const GuiArgs& args) {
    if (isVip == (args.index == 1)) return;
    isVip = args.index == 1;
    refresh();
    if (isVip) Send<C2G_VIP_SING_IN_GET_DATA>();
  }

  void onRefreshWarHorn() {
    const auto& [index, isget, time, packages] = welfare().GetWarHorn();
    const bool holds = index > 0, waits = holds && !isget;
    const int64_t left = time / 86400;
    elem("get_btn").setVisible(holds);
    elem("get_btn").setEnabled(waits);
    elem("buy_btn").setVisible(!holds);
    elem("price").setVisible(!holds);
    elem("practice").setVisible(!holds && PaySystem::isPractice());
    elem("price").setTitle(Localize_cns("SHOUJIA") + Localize_cns("PAY_PRICE", PaySystem::getYuekaRecharge()));
    elem("days_left").setTitle(std::to_string(holds ? left : 0) + Localize_cns("TITLE_DAY"));
    auto& glow = elem<AnimBox>("get_glow");
    waits ? glow.play("guideFang") : glow.stop();
    if (holds && !waits && changeTips) tip("YUE_KA_3_DAY_TIPS");
    changeTips = waits && left == 3;
  }

  void onWarHorn() { Send<C2G_GET_WAR_HORN_REWARD>(); }
  void onClickBuyYueKa() {
    constexpr int ON_WINDOWS_PHONE = 2;  // its shop has the card under a number of its own
    const bool isWindowsPhone = Engine::current().device.platform == Platform::WindowsPhone8;
    if (!PaySystem::checkMonthCardTooMuchAndTips())
      PaySystem::payFromId(isWindowsPhone ? ON_WINDOWS_PHONE : MONTH_CARD);
  }

  static const Welfare& welfare() { return GetActivity<Welfare>(); }
  static bool vipDayWaits() { return progress().isGet && progress().curCanGet; }
  static const G2C_VIP_SING_IN_DATA& progress() { return welfare().getVipSignListData(); }
  static const VipSignDay* vipDay(int number) {
    const auto& all = welfare().getVipSignActivityData().data;
    return number > 0 && size_t(number) <= all.size() ? &all[size_t(number - 1)] : nullptr;
  }

  bool isVip = false;       // the calendar of those who buy diamonds
  bool changeTips = false;  // the card's last days begin with today's diamonds
  Countdown vipDaysLeft;
  RecordList<Day> days;
};

const RegisterPage<EverydayWindow> PAGE({.name = "EverydayWindow",
                                         .titleKey = "QIANDAOJIANGLI",
                                         .order = 1,
                                         .tips = "welfare_qdjl",
                                         .isOffered = &isGiftOffered<21>});

}  // namespace
