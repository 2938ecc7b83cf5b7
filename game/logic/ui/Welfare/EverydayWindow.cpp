/*
 * Builds a page of two calendars in one set of rows, with the month card above them. isVip tells
 * which calendar is in view; both turn their data into a list of Day records that show() draws.
 * The ordinary one is computed from the number of times signed, while the buyers' one is first
 * drawn plain and gets its states when the server has answered. Touches on a prize or on the card
 * send a request, and the updates listened to in onLoad() bring the page up to date. The month
 * card is refreshed on its own path, whichever calendar is in view.
 */
#include <algorithm>

#include "engine/device/Device.h"
#include "engine/stage/Stage.h"
#include "game/logic/activity/Welfare.h"
#include "game/logic/item/Quality.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Welfare/WelfarePage.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/vip/PaySystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pay.h"
#include "launch/framework/SdkHelper.h"
#include "rules/Tables.h"
#include "rules/Welfare.h"

namespace {

// Rows by month and then by day, built once at first use and not changed afterwards.
struct PrizeConfig : Singleton<PrizeConfig> {
  const std::map<int, std::map<int, SignInPrize>> months =
      rowsBy(&SignInPrize::month, &SignInPrize::day, tableRows<SignInPrize>("Welfare/PrizeConfig.csv"));
};

constexpr int IN_LINE = 4;
constexpr float WIDTH = 146, LINE = 105, HEAD = 75;  // above the first line stands what a buyer's day asks for

// How far the calendar is scrolled when the line of that day is at its top.
float offsetOf(int day) { return float((day - 1) / IN_LINE) * LINE + HEAD; }

// A prize for each day that the player comes, one more for buying diamonds on it, and the month card.
struct EverydayWindow final : WelfarePage {
  using WelfarePage::WelfarePage;

  void onLoad() override {
    // Without this setting the card is sold.
    const bool sellsCards = SdkHelper::getInstance().getBoolConfigDef("CanBuyMonthCard", true);
    CreateElem({
        panel("card", "tips", {20, 0, 600, 150}),
        picture("no_card", "chongZhiZheGaiTu", {20, 0, 600, 150}),
        control<TabRow>("tabs", {20, 158, 310, 44}).on(CHECK_CHANGE, &EverydayWindow::onClickTab),
        scroll("days", {20, 208, 600, 500}),
        label("vip_tips", "ht_20_cc", {0, 0, IN_LINE * WIDTH, HEAD}).in("days").colour("gold"),
        area("row", {0, HEAD, WIDTH, LINE}).in("days").repeated(SIGN_IN_DAYS, IN_LINE, {WIDTH, LINE}),
        control<ItemIcon>("icon", {40, 12, 66, 66}).in("row").on(LONG_PRESS, &EverydayWindow::showRechargeTips),
        figure("shine", {23, -5, 100, 100}).in("row").untouched(),
        label("name", "ht_16_cc", {0, 87, WIDTH, 18}).in("row").untouched(),
        picture("horn", "songJinJiang", {92, 0, 44, 30}).in("row").untouched(),
        picture("stamp", "yiQianDao", {35, 11, 76, 68}).in("row").untouched(),
        picture("lock", "qianDaoSuo", {40, 12, 66, 66}).in("row").untouched(),
        rowOf(ANIM_BOX, "glow", {30, 2, 86, 86}).in("row").untouched(),
        area("take", {0, 0, WIDTH, LINE}).in("row").on(MOUSE_UP, &EverydayWindow::take),
        area("over", {0, 0, WIDTH, LINE}).in("row").on(MOUSE_UP, &EverydayWindow::take),
    });
    CreateElem(
        {
            picture("month_card", "monthCard", {18, 22, 104, 104}),
            // sold as a card: the names of the horns belong to other prices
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
            label("practice", "ht_16_cc", {422, 122, 168, 24}).fits().colour("gold"),
        },
        &elem("card"));
    for (int i = 0; i < SIGN_IN_DAYS; ++i) elem<ItemIcon>("icon", i).slot = "kuang05";
    // One of the two pictures fills the place. The controls of the card are children of it, so
    // they go with it.
    elem("card").setVisible(sellsCards);
    elem("no_card").setVisible(!sellsCards);
    elem("a_day").setTitle(XmlConverter::marked(Localize_cns("WAEHORN14") + "#space#DIAMOND 100"));
    // Rounds up, so a last line that is not full still gets its room: 30 days would make (30 + 3)
    // / 4 = 8 lines and a height of 75 + 8 * 105 = 915.
    constexpr int LINES = (SIGN_IN_DAYS + IN_LINE - 1) / IN_LINE;
    elem<Scroll>("days").setContentSize(Size{IN_LINE * WIDTH, HEAD + LINES * LINE});
    // This update and the next lead back to the ordinary calendar, even when the other one is in
    // view.
    whileShown(EVERYDAYONLINE_UPDTAE, &EverydayWindow::showToday);
    whileShown(UPDATE_WELFARE, &EverydayWindow::showToday);
    whileShown(HERO_INFO_UPDATE, &EverydayWindow::onRefreshWarHorn);  // a new day brings play money
    whileShown(VIP_SING_IN_ACTIVITY_UPDATE, &EverydayWindow::onRefreshVipSignTab);
    whileShown(VIP_SING_IN_PRIZE_UPDATE, &EverydayWindow::onRefreshItemState);
  }

  void onShow() override {
    isVip = false;
    // The countdown runs to the end of the buyers' activity. Its ticks do nothing; when it is over
    // the tabs are drawn again, or the ordinary calendar if the closed one was in view.
    if (welfare().isVipSignInOpen())
      vipDaysLeft.start(welfare().getVipSignActivityData().etime, [](int64_t) {},
                        {&EverydayWindow::onRefreshVipSignTab, this});
  }
  void onHide() override {
    vipDaysLeft.stop();
    // Takes the glitter away and empties the list with it. shine() skips what is on the list, so
    // one without the other would leave cells bare or add a second glitter.
    for (ActorViewer* cell : shining) cell->clear();
    shining.clear();
  }
  void askServer() override { Send<C2G_WAR_HORN_REWARD_INFO>(); }

  // Back to the prize of the day, whatever was looked at.
  void showToday() {
    isVip = false;
    refresh();
  }
  void refresh() override {
    onRefreshWarHorn();
    // The card above is already up to date here; the rest of the method belongs to the ordinary
    // calendar.
    if (isVip) return onRefreshItemState();
    showTabs();
    // Day and month are both derived from the number of times signed, not from the date of the
    // device.
    const int times = welfare().getTimes(), today = signInDay(times);
    std::vector<Day> days;
    for (int day = 1; day <= SIGN_IN_DAYS; ++day) {  // each can be signed, also one that a host gives no prize
      const SignInPrize* known = valueAt(PrizeConfig::getInstance().months, signInMonth(times), day);
      const SignInPrize row = known ? *known : SignInPrize();
      // Positional: the 0 fills needRecharge, which the ordinary calendar has no use for, so that
      // the icon of the horn lands in its own field.
      days.push_back({row.gift(), stateOf(day - today, welfare().getisGet()), row.cursor, 0, row.hornIcon});
    }
    show(std::move(days));
    elem("vip_tips").setVisible(false);
    // The first four days leave the list at its top. Day 10 lies in the third line, so the offset
    // is 9 / 4 * 105 + 75 = 285.
    elem<Scroll>("days").setOffset(today > IN_LINE ? offsetOf(today) : 0);
  }

  void showTabs() {
    std::vector<TabRow::Item> tabs{{Localize_cns("SIGN_COMMON"), true, welfare().getisGet() == 1, "sign_common"}};
    if (welfare().isVipSignInOpen()) tabs.push_back({Localize_cns("SIGN_RICH"), true, vipDayWaits(), "sign_rich"});
    // isVip doubles as the index of the chosen tab: 0 for the ordinary calendar, 1 for the
    // buyers'.
    elem<TabRow>("tabs").show(std::move(tabs), isVip);
  }
  // What the calendar of those who buy diamonds offers goes with its tab.
  void onRefreshVipSignTab() { isVip && !welfare().isVipSignInOpen() ? showToday() : showTabs(); }

  // Which days of the buyers' calendar are over the server tells at each look.
  void onSetVipSignList() {
    elem("vip_tips").setVisible(true);
    // Until the answer is there the days carry neither stamp nor lock. The answer leads to
    // onRefreshItemState(), which draws them anew with their states.
    show(vipDays([](int) { return PLAIN; }));
    Send<C2G_VIP_SING_IN_GET_DATA>();
  }

  void onRefreshItemState() {
    showTabs();
    const auto& [today, isGet, curCanGet] = progress();
    // A day of 0 means that there is no progress to show yet. If the player has gone back to the
    // other tab meanwhile, only the tabs are refreshed.
    if (!isVip || !today) return;
    // With today at 5 and isGet set, days 1 to 4 are stamped, 5 is open and the later ones are
    // locked. Without isGet day 5 is locked too.
    show(vipDays([&](int day) { return day == today ? isGet ? OPEN : LOCKED : stateOf(day - today, false); }));
    const auto& all = welfare().getVipSignActivityData().data;
    // Guards the reading of all[today - 1] below, as the progress and the list of days arrive
    // separately and today may lie beyond the last day.
    const bool isThere = isGet && size_t(today) <= std::min(all.size(), size_t(SIGN_IN_DAYS));
    elem("vip_tips").setVisible(isThere);
    if (isThere) elem("vip_tips").setTitle(Localize_cns("REACH_GOLD_CAN_GET2", all[size_t(today - 1)].needRecharge));
    // With today at 6 and nothing to take, day 5 is in view, at an offset of 4 / 4 * 105 + 75 =
    // 180. Past the last day the list goes to its top.
    const int inView = isGet ? today : today <= SIGN_IN_DAYS ? today - 1 : 0;  // until tomorrow the one that was taken
    elem<Scroll>("days").setOffset(inView > IN_LINE ? offsetOf(inView) : 0, true);
  }

  // What a row shows: TAKEN has the stamp, OPEN glows and can be taken, LOCKED has the lock, PLAIN
  // has none of these.
  enum State : int { TAKEN, OPEN, LOCKED, PLAIN };
  // needRecharge is filled by the buyers' calendar, hornIcon and shines by the ordinary one. Both
  // build the records by position, so the order of the fields counts.
  struct Day {
    Prize prize;
    State state;
    bool shines = false;
    int needRecharge = 0, hornIcon = 0;
  };

  template <class StateOf>
  std::vector<Day> vipDays(StateOf state) const {
    std::vector<Day> days;
    // The state is asked for with the day's number from 1, which is the length of the list before
    // the day is added, plus one.
    for (const VipSignDay& day : welfare().getVipSignActivityData().data)
      days.push_back({day.item, state(int(days.size()) + 1), false, day.needRecharge});
    return days;
  }

  // -1 gives TAKEN, 1 gives LOCKED. 0 gives OPEN while the prize waits and TAKEN after that.
  static State stateOf(int fromToday, bool waits) {
    return fromToday < 0 || (fromToday == 0 && !waits) ? TAKEN : fromToday ? LOCKED : OPEN;
  }

  void show(std::vector<Day> days) {
    // Kept after drawing, because showRechargeTips() looks up the amount of a touched day here.
    month = std::move(days);
    for (size_t i = 0; i < SIGN_IN_DAYS; ++i) {
      // Rows without a day are hidden; days beyond the last row are not drawn.
      elem("row", i).setVisible(i < month.size());
      if (i < month.size()) showDay(i, month[i]);
    }
  }

  // A count stands below the picture, or in it above a name.
  void showDay(size_t i, const Day& day) {
    const auto& [entry, amount, quality] = day.prize;
    const bool isMoney = entry == COINS || entry == DIAMONDS, isPet = PetSystem::getInstance().config(entry);
    const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(entry);
    const std::string name = !isVip && item && item->type == ITEM_TYPE_MATERIAL ? item->name : "";
    // The buyers' calendar writes the plain number, also for one. In the ordinary one money has
    // its count at all times, other things from 2 on, and a pet has none.
    const std::string count = isVip                               ? std::to_string(amount)
                              : isMoney || (!isPet && amount > 1) ? countText(amount)
                                                                  : "";
    constexpr int PLAIN_FRAME = 1;
    elem<ItemIcon>("icon", i).show(entry, isMoney && !isVip ? PLAIN_FRAME : 0);
    // Comes after show() so that a day without a prize ends as an empty cell in the frame of the
    // lowest look.
    if (!entry) elem<ItemIcon>("icon", i).clear("", qualityLook(0).frame);
    elem<ItemIcon>("icon", i).setCount(name.empty() ? "" : count);
    elem("name", i).setTitle(name.empty() ? count : name);
    elem("horn", i).setVisible(day.hornIcon);
    shine(elem<ActorViewer>("shine", i), day.shines);
    elem("stamp", i).setVisible(day.state == TAKEN);
    elem("lock", i).setVisible(day.state == LOCKED);
    elem("take", i).setVisible(day.state == OPEN);
    // No area covers a locked day, so a long press reaches the icon and tells what must be bought.
    // On an open, stamped or plain day the touch goes to take().
    elem("over", i).setVisible(day.state == TAKEN || day.state == PLAIN);
    auto& glow = elem<AnimBox>("glow", i);
    day.state == OPEN ? glow.play("guideFang") : glow.stop();
  }

  void shine(ActorViewer& over, bool on) {
    constexpr int GLITTER = 8046;
    over.setVisible(on);
    // The glitter is added once for a showing of the page. Hiding the cell keeps it, so making the
    // cell visible is enough the next time.
    if (!on || contains(shining, &over)) return;  // it glitters already
    shining.push_back(&over);
    Actor& glitter = over.add(GLITTER, true);
    glitter.scale = 0.8f;
    glitter.play("0");
  }

  // Serves both areas of a row. In the ordinary calendar it sends for today's prize while that
  // waits, and touches on other days do nothing. In the buyers' calendar nothing happens without
  // isGet; if the purchase is still lacking, the touched day's amount is told, otherwise only the
  // current day is sent for.
  void take(const GuiArgs& args) {
    const int day = args.index + 1;
    if (!isVip) {
      if (welfare().getisGet() && day == signInDay(welfare().getTimes())) Send<C2G_QIANDAO_AWARD>();
    } else if (progress().isGet) {
      if (!progress().curCanGet) return showRechargeTips(args);
      if (day == progress().curDayIndex) Send<C2G_VIP_SING_IN_GET_PRIZE>();
    }
  }
  void showRechargeTips(const GuiArgs& args) {
    // at() throws for an index outside the list, so the calls must come from rows that show() has
    // filled.
    if (isVip) tip("REACH_GOLD_CAN_GET", month.at(size_t(args.index)).needRecharge);
  }

  void onClickTab(const GuiArgs& args) {
    // A touch on the tab already in view would otherwise ask the server again and move the
    // scrolled list.
    if (isVip == (args.index == 1)) return;
    isVip = args.index == 1;
    if (!isVip) return refresh();
    showTabs();
    onSetVipSignList();
  }

  void onRefreshWarHorn() {
    const auto& [index, isget, time, packages] = welfare().GetWarHorn();
    // An index above 0 means that the player has the card, and isget that today's diamonds are
    // taken. The buttons share one place: buying shows without a card, taking with one, enabled
    // while the diamonds wait.
    const bool holds = index > 0, waits = holds && !isget;
    // Whole days from seconds, rounded down: 259200 gives 3, and one second less gives 2.
    const int64_t left = time / 86400;
    elem("get_btn").setVisible(holds);
    elem("get_btn").setEnabled(waits);
    elem("buy_btn").setVisible(!holds);
    elem("buy_btn").setGrey(PaySystem::isBeyondPlayMoney(PaySystem::getYuekaRecharge()));
    elem("price").setVisible(!holds);
    elem("practice").setVisible(!holds && PaySystem::isPractice());
    elem("practice").setTitle(PaySystem::practiceText("PAY_PLAY_MONEY_LEFT"));
    elem("price").setTitle(Localize_cns("SHOUJIA") + Localize_cns("PAY_PRICE", PaySystem::getYuekaRecharge()));
    elem("days_left").setTitle(std::to_string(holds ? left : 0) + Localize_cns("TITLE_DAY"));
    auto& glow = elem<AnimBox>("get_glow");
    waits ? glow.play("guideFang") : glow.stop();
    // changeTips still holds what the last refresh found. The tip thus comes when the diamonds
    // waited with 3 days left and are now taken, and the next line clears the flag, so it is told
    // once. Setting the flag before this test would lose the tip.
    if (holds && !waits && changeTips) tip("YUE_KA_3_DAY_TIPS");
    changeTips = waits && left == 3;
  }

  void onWarHorn() { Send<C2G_GET_WAR_HORN_REWARD>(); }
  void onClickBuyYueKa() {
    constexpr int ON_WINDOWS_PHONE = 2;  // its shop has the card under a number of its own
    const bool isWindowsPhone = Engine::current().device.platform == Platform::WindowsPhone8;
    // A true answer ends the purchase here; the check tells the player the reason itself.
    if (!PaySystem::checkMonthCardTooMuchAndTips())
      PaySystem::payFromId(isWindowsPhone ? ON_WINDOWS_PHONE : MONTH_CARD);
  }

  static const Welfare& welfare() { return GetActivity<Welfare>(); }
  // True when the current day of the buyers' calendar can be taken at once: it is still open and
  // its purchase has been made.
  static bool vipDayWaits() { return progress().isGet && progress().curCanGet; }
  static const G2C_VIP_SING_IN_DATA& progress() { return welfare().getVipSignListData(); }

  bool isVip = false;       // the calendar of those who buy diamonds
  bool changeTips = false;  // the card's last days begin with today's diamonds
  Countdown vipDaysLeft;
  std::vector<Day> month;
  // Points to cells that the page owns; a cell is listed for as long as it holds a glitter.
  std::vector<ActorViewer*> shining;  // while the page is shown
};

const RegisterPage<EverydayWindow> PAGE({.name = "EverydayWindow",
                                         .titleKey = "QIANDAOJIANGLI",
                                         .order = 1,
                                         .tips = "welfare_qdjl",
                                         .isOffered = &isGiftOffered<21>});

}  // namespace
