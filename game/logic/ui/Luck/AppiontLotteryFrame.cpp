// The lucky boxes: each stands for something rare, and every opening brings it closer.

#include <ranges>

#include "game/logic/activity/LuckGames.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/ChaosWorld/TimeBoxShowTipsFrame.h"
#include "game/logic/ui/Luck/Feed.h"
#include "game/logic/ui/Luck/LuckEnd.h"
#include "game/logic/ui/Luck/Won.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr ConfirmFrom XINDONGCHOUJING{"XINDONGCHOUJING"};
// The shake ends on the first tick past 1000 ms, so with ticks of exactly 50 ms that is the 21st.
constexpr int SHAKE_MS = 1000, SHAKE_TICK_MS = 50, CLICK_MS = 500;
constexpr int RECORD_SECONDS = 30;  // others win now and then
constexpr float LEAN = 10;

// The boxes are drawn from `info`, the server's last answer. Opening one leads from
// onClickOpenGift through the question about the price to the server; updatePrize then starts the
// shake and showPrize ends it. While `shake` is live there is a prize that he has not seen yet,
// and opening, closing and hiding all go by that.
struct AppiontLotteryFrame final : BaseWnd {
  void onLoad() override {
    asksEvery = 10;
    beginsAnew = true;
    buildScreen("APPOINT_LOTTERY_TXT1", {.look = "Wnd/template12"});
    CreateElem({
        panel("record_bg", "JGGheiDi50%", {20, 74, 600, 150}),
        control<Feed>("record", {36, 87, 568, 125}),
        panel("gifts_bg", "xdhd_ztBiaoQianDi", {14, 234, 612, 130}),
        scroll("gifts", {22, 244, 596, 114}),
        panel("gift_bg", "xdhd_ztBG01", {20, 376, 600, 362}),
        picture("gift", "xdhd_ztXiangZi01", {220, 416, 200, 200}),
        richText("left", {40, 632, 560, 92}).untouched(),
        richText("cost", {40, 744, 560, 36}).untouched(),
        button("open", "anNiu2_default", {200, 782, 240, 84}, &AppiontLotteryFrame::onClickOpenGift)
            .says("APPOINT_LOTTERY_TXT5"),
        richText("diamonds", {120, 870, 400, 36}).untouched(),
        label("tips", "ht_18_lc", {30, 908, 490, 36}).says("APPOINT_LOTTERY_TXT6").colour("navajowhite"),
    });
    for (const char* line : {"left", "cost", "diamonds"}) elem<RichDisplayer>(line).setCentred(true, true);
    elem<Feed>("record").setRowDistance(2);
    elem<Scroll>("gifts").setAcross(true);
    boxes.create(elem<Scroll>("gifts"), {.row = {195, 102}, .gap = 2, .across = true},
                 {
                     panel("bg", "xdhd_anniu02", {0, 0, 195, 102}).untouched(),
                     control<ItemIcon>("icon", {10, 7, 72, 72}).untouched(),
                     label("opened", "ht_18_cc", {86, 12, 104, 26}).says("APPOINT_LOTTERY_TXT7").untouched(),
                     label("count", "ht_22_cc_stroke", {86, 40, 104, 32}).untouched(),
                     panel("bar_bg", "xdhd_loadingDi01", {12, 82, 171, 12}).untouched(),
                     picture("bar", "xdhd_loading01", {12, 82, 171, 12}).untouched(),
                 },
                 {&AppiontLotteryFrame::refreshItemWindow, this});
    boxes.on("", {&AppiontLotteryFrame::onClickGift, this});
    whileShown(LUCKY_CANDY_BOXES, &AppiontLotteryFrame::updateWnd);
    whileShown(LUCKY_CANDY_WINNERS, &AppiontLotteryFrame::updateRecord);
    whileShown(HERO_INFO_UPDATE, &AppiontLotteryFrame::refreshRoleGold);
    refreshOn(PUSH_ACTIVITY_REFRESH);
  }
  // Registered apart from whileShown, so that a prize coming in after he has left is still told by
  // updatePrize.
  void init() override { RegisterEvent(LUCKY_CANDY_PRIZE, &AppiontLotteryFrame::updatePrize, this); }

  // Position 0 is the first box of the list, if there is one.
  void forget() override { curGiftIndex = 0; }
  void onShow() override {
    BaseWnd::onShow();
    // Makes the next askServer fetch the winners too, even if the 30 seconds are not over.
    recordAt = 0;
  }
  void askServer() override {
    if (!isOn()) return;
    // The winners are asked for less often than the boxes: after a question at second 1000 the
    // next one goes out at 1030 or later.
    if (GetServerTime() >= recordAt) {
      recordAt = GetServerTime() + RECORD_SECONDS;
      Send<C2G_LUCKY_CANDY_RECORD>();
    }
    Send<C2G_LUCKY_CANDY_QUERY>();
  }
  void onHide() override {
    // Hidden in the middle of a shake, the prize would not be shown, so it is told here. This must
    // come before stop, after which the timer is no longer live.
    if (shake.isLive()) tellWon(prize);
    shake.stop();
    rest.stop();
    // The shake may have stopped while the box leaned to one side.
    elem("gift").setRotation(0);
    BaseWnd::onHide();
  }
  void closeWnd() override {
    // Closing is ignored during the shake, which ends by itself after about a second and shows the
    // prize.
    if (!shake.isLive()) BaseWnd::closeWnd();
  }

  // --- the boxes
  void updateWnd(const G2C_LUCKY_CANDY_QUERY& answer) {
    info = answer.info;
    refresh();
  }
  const LuckyCandyBox* chosen() const {
    // Null if there are no boxes or the list has become shorter than the chosen position. The
    // pointer leads into `info` and holds until the next answer replaces it.
    return size_t(curGiftIndex) < info.size() ? &info[size_t(curGiftIndex)] : nullptr;
  }
  // Compares the boxes' own index, not their place in the list, so it also works for a copy.
  bool isChosen(const LuckyCandyBox& box) const { return chosen() && chosen()->index == box.index; }
  static bool isCooling(const LuckyCandyBox& box) { return GetServerTime() < box.coolTime; }
  static bool isFull(const LuckyCandyBox& box) { return box.curTimes >= box.sumTimes; }

  static bool isOn() { return LuckGames::getInstance().find(LUCKY_BOXES); }
  void refreshRoleGold() { write("diamonds", Localize_cns("APPOINT_LOTTERY_TXT4", GetHeroProperty(HERO_DIAMONDS))); }
  void refresh() override {
    // Once the game is over nothing below is drawn and the window leaves with it.
    if (!isOn()) return leaveWithGame(*this);
    showBoxes();
    refreshRoleGold();
    const LuckyCandyBox* box = chosen();
    // The chosen box must exist, have rested and have openings left.
    elem("open").setEnabled(box && !isCooling(*box) && !isFull(*box));
    if (!box) return;
    // A box at 12 of 30 has 18 openings left.
    write("left", Localize_cns("APPOINT_LOTTERY_TXT8", box->sumTimes - box->curTimes,
                               ItemSystem::getInstance().getItemName(box->entryId)) +
                      "#br" + purposeText(box->entryId));
    write("cost", Localize_cns("APPOINT_LOTTERY_TXT3", box->consume));
  }
  void showBoxes() {
    boxes.show(info);
    // At second 100, with cool times 90, 130 and 110, the first box is awake already and 110 is
    // the earliest of the others. 0 stands for none resting.
    int64_t awake = 0;  // when the next one has rested: it can be chosen at once
    for (const LuckyCandyBox& box : info)
      if (isCooling(box) && (!awake || box.coolTime < awake)) awake = box.coolTime;
    // When that time has come showBoxes runs again, takes the grey off and waits for the next box,
    // 130 in the example above. The empty function is there because no countdown is written.
    if (awake) rest.startBeyond(awake, [](int64_t) {}, {&AppiontLotteryFrame::showBoxes, this});
  }
  void write(const char* line, const std::string& text) {
    AddRdContent(elem<RichDisplayer>(line), text, {.defalut_font = "ht_22_lc_stroke", .default_color = "oldlace"});
  }
  void refreshItemWindow(ElemList& cell, const LuckyCandyBox& box) {
    cell.get("bg").setImage(isChosen(box) ? "xdhd_anniu01" : "xdhd_anniu02");
    cell.get("bar").setImage(isChosen(box) ? "xdhd_loading01" : "xdhd_loading02");
    cell.get("").setGrey(isCooling(box));
    cell.get<ItemIcon>("icon").isFramed = false;
    cell.get<ItemIcon>("icon").show(box.entryId);
    cell.get("count").setTitle(std::to_string(box.curTimes) + "/" + std::to_string(box.sumTimes));
    setBar(*cell.get("bar").draws().front(), box.curTimes, box.sumTimes);
  }
  void onClickGift(const LuckyCandyBox& box) {
    // A resting box cannot be chosen, and a second tap on the chosen one changes nothing.
    if (isCooling(box) || isChosen(box)) return;
    // The box tells its own index, but chosen() needs its position in `info`, so that is looked
    // up.
    for (size_t i = 0; i < info.size(); ++i)
      if (info[i].index == box.index) curGiftIndex = int(i);
    refresh();
  }

  // --- opening one
  void onClickOpenGift() {
    const LuckyCandyBox* box = chosen();
    // One resting box, chosen or not, is enough to hold up the opening.
    const bool isBusy = shake.isLive() || std::ranges::any_of(info, &isCooling);
    // The click guard is asked last, so a press that is refused for another reason does not reach
    // it.
    if (!box || isBusy || !click.pass()) return;
    // The box is copied into the handler: an answer may replace `info` while the question stands
    // open, and the pointer would then lead nowhere.
    askPrice(Localize_cns("APPOINT_LOTTERY_TXT9", box->consume), XINDONGCHOUJING.at(box->consume),
             {[box = *box] {
                // Whether he can pay is tested after he has agreed, against the diamonds he has at
                // that moment.
                if (canPay({{DIAMONDS, box.consume}})) Send<C2G_LUCKY_CANDY_LOTTERY>({box.index});
              },
              this});
  }
  void updatePrize(const G2C_LUCKY_CANDY_LOTTERY& drawn) {
    // There is no box to shake when the window is hidden, so the prize is told right away.
    if (!isVisible()) return tellWon(drawn.prize);
    prize = drawn.prize;
    if (shake.isLive()) return;
    shaken = 0;
    lean = LEAN;
    shake.start(SHAKE_TICK_MS, &AppiontLotteryFrame::shakeOn, this, true);
  }
  // The sign changes with each tick: -10 first, then 10, and so on until the time is up.
  void shakeOn(double milliseconds) {
    shaken += milliseconds;
    lean = -lean;
    elem("gift").setRotation(lean);
    if (shaken > SHAKE_MS) showPrize();
  }
  void showPrize() {
    // Stopped before the prize is shown. If the tip caused this window to hide, onHide would find
    // a live shake and tell the prize a second time.
    shake.stop();
    elem("gift").setRotation(0);
    showTimeBoxShowTipsFrame(prize);
  }

  void updateRecord(const G2C_LUCKY_CANDY_RECORD& record) {
    std::string rows;
    // The server's last entry becomes the first row. Names are escaped, since the rows are markup.
    for (const LuckWinner& winner : std::views::reverse(record.winners))
      rows += (rows.empty() ? "" : "#br") + Localize_cns("APPOINT_LOTTERY_TXT2", winner.server,
                                                         XmlConverter::escape(winner.name), winner.kind,
                                                         ItemSystem::getInstance().getItemName(winner.prize.entry));
    elem<Feed>("record").show(rows, "ht_20_lc_stroke");
  }

  // Replaced whole with each answer.
  std::vector<LuckyCandyBox> info;
  // A position in `info`, not the index that a box carries.
  int curGiftIndex = 0;
  RecordList<LuckyCandyBox> boxes;
  TimerOwner shake;
  Countdown rest;
  ClickGuard click{*this, CLICK_MS};
  // Set when the draw comes in, shown when the shake is over or told when it is cut off.
  Prize prize;
  // Milliseconds since the shake began.
  double shaken = 0;
  float lean = LEAN;
  int64_t recordAt = 0;  // when it asks who has won
};

REGISTER_WND(AppiontLotteryFrame);

}  // namespace
