// The daily draw: free, at a few times of the day.

#include "game/logic/activity/ActivityState.h"
#include "game/logic/activity/LuckGames.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/ChaosWorld/TimeBoxShowTipsFrame.h"
#include "game/logic/ui/FilledAnew.h"
#include "game/logic/ui/Luck/LuckEnd.h"
#include "game/logic/ui/Luck/PrizeBoardWnd.h"
#include "game/logic/ui/Luck/Won.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr SpinPace PACE{.tick = 0, .evenStep = 50, .scale = 0.7, .slower = 20, .countsEachTick = true};
constexpr int WAIT_MS = 200, LATE_MS = 1000;  // the server may open a draw within its second

// The server says through canLottery whether a draw is open; the clock here counts down and asks
// it. A draw goes from onLottoOnce to onUpdate, spins to its cell and ends in onFinishRound. News
// that arrives during the spin is passed over, and the refresh at its end makes up for that.
struct DailyLotteryFrame final : PrizeBoardWnd {
  DailyLotteryFrame()
      : PrizeBoardWnd({.pace = PACE, .glow = 600, .staysLit = true, .locksReturn = false, .unseen = Unseen::EndsGlow}) {
  }

  void onLoad() override {
    buildBoard("DAILY_LOTTERY_TXT1");
    CreateElem({
        panel("top", "tongYong_bg8", {20, 74, 600, 130}),
        picture("fair", "fairground", {4, 4, 592, 118}).in("top").untouched(),
        label("wait", "ht_24_cc_stroke", {10, 90, 300, 40}).in("middle").colour("navajowhite"),
        button("btn_lotto", "anNiu2_default", {48, 144, 224, 84}, &DailyLotteryFrame::onLottoOnce)
            .in("middle")
            .says("START_LOTTO_ONE"),
        richText("times", {16, 256, 288, 110}).in("middle").untouched(),
        panel("tips_bg", "tongYong_chouJiangDi", {40, 872, 470, 46}),
        label("tips", "ht_20_cc_stroke", {40, 872, 470, 46}).colour("navajowhite"),
    });
    elem<RichDisplayer>("times").setCentred(true, false);
    addRedDot(elem("btn_lotto"));
    lockWhileSpinning();
    whileShown(DAILY_LOTTERY_STATE, &DailyLotteryFrame::onNews);
    whileShown(PUSH_ACTIVITY_REFRESH, &DailyLotteryFrame::onNews);
    // Not bound to the window being shown, so a prize that comes in after he has left still
    // reaches onUpdate.
    RegisterEvent(DAILY_LOTTERY_PRIZE, &DailyLotteryFrame::onUpdate, this);
  }
  void onUnLoad() override {
    UnRegisterEvent(DAILY_LOTTERY_PRIZE, &DailyLotteryFrame::onUpdate, this);
    PrizeBoardWnd::onUnLoad();
  }
  void onHide() override {
    // Nobody sees the countdown now; refresh is what starts it again.
    wait.stop();
    PrizeBoardWnd::onHide();
  }
  void closeWnd() override { zoom().runHideAction(); }
  void askServer() override { Send<C2G_DAILY_LOTTERY_QUERY>(); }

  // Gives a reference without a test; refresh and onUpdate ask find() first whether there is a
  // run.
  static const LuckRun& terms() { return LuckGames::getInstance().terms(DAILY_DRAW); }
  void onNews() {
    // A refresh now would fill the cells anew under the moving light.
    if (isSpinning()) return;
    // The cell won last stays lit after its spin, so it is put out before the state is drawn
    // again.
    darken();
    refresh();
  }
  void refresh() override {
    if (isFilledAnew() && isSpinning()) return;  // it says more when the light rests
    const LuckRun* run = LuckGames::getInstance().find(DAILY_DRAW);
    // Everything below reads the run, so without one the window leaves first.
    if (!run) return leaveWithGame(*this);
    showPrizes(run->prizes);
    const bool canLottery = LuckGames::getInstance().canLottery;
    std::string times;
    // Draws at 12:00 and 18:30 give "12" with the word DIAN, the separator DOUHAO, then "18:30":
    // full hours are written without minutes.
    for (const LuckTime& time : run->times)
      times += (times.empty() ? "" : Localize_cns("DOUHAO")) + (time.minute
                                                                    ? format("%02d:%02d", time.hour, time.minute)
                                                                    : std::to_string(time.hour) + Localize_cns("DIAN"));
    AddRdContent(elem<RichDisplayer>("times"), Localize_cns("DAILY_LOTTERY_TXT3", times),
                 {.defalut_font = "ht_22_lc_stroke", .default_color = "oldlace"});
    elem("tips").setTitle(Localize_cns("ACTIVITY_FINISH_TIME", momentOf(run->etime)));
    elem("btn_lotto").setEnabled(canLottery);
    elem("btn_lotto").child("btnTips")->setVisible(canLottery);
    // The old countdown ends before the new time is worked out, and `late` starts from zero for
    // it.
    wait.stop();
    late = 0;
    next = nextTime();
    // The text for "no more" is written if no draw is open and none is to come today; in the other
    // cases the line is cleared for the countdown.
    elem("wait").setTitle(canLottery || next ? "" : Localize_cns("DAILY_LOTTERY_TXT4"));
    // With a draw open there is nothing to wait for, and without a next one nothing to count down
    // to.
    if (!canLottery && next) wait.start(WAIT_MS, &DailyLotteryFrame::waitOn, this, true);
  }
  // Counts down to the next draw; then it asks until the server has opened it, one question at a time.
  void waitOn(double milliseconds) {
    if (const int64_t left = next - GetServerTime(); left > 0)
      return elem("wait").setTitle(Localize_cns("DAILY_LOTTERY_TXT2") + clockText(left));
    // Reached once the time of the draw has come. At 200 ms a tick the sixth one makes `late`
    // 1200, which is past LATE_MS, and the first question goes out.
    late += milliseconds;
    if (late > LATE_MS && !isUnderWay<C2G_DAILY_LOTTERY_QUERY>()) askServer();
  }
  static int64_t nextTime() {  // 0: all of today have passed
    const int64_t now = GetServerTime();
    // At 10:00 local time 36000 seconds have passed. A draw at 18:30 is second 66600, so it lies
    // 30600 ahead; one at 9:00 gives -3600 and is dropped. Of those ahead the earliest is kept,
    // whatever the order of the list.
    const int passed = secondOf(Engine::current().clock.local(now));
    int64_t next = 0;
    for (const LuckTime& at : terms().times)
      if (const int64_t then = byTheClock(now, at.minutes() * 60 - passed); then > now && (!next || then < next))
        next = then;
    return next;
  }

  void onLottoOnce() { Send<C2G_DAILY_LOTTERY_LOTTERY>(); }
  void onUpdate(const G2C_DAILY_LOTTERY_LOTTERY& drawn) {
    // With the run over there are no cells to stop at, so the prize is told in words.
    if (!LuckGames::getInstance().find(DAILY_DRAW)) return tellWon(drawn.prize);
    won = drawn.prize;
    spinTo(cellOfWon(terms().prizes));
  }
  void onFinishRound() override {
    showTimeBoxShowTipsFrame(won);
    // Catches up on the news that onNews passed over during the spin.
    if (isVisible()) refresh();
  }

  TimerOwner wait;
  // Set by refresh; 0 if no draw is left today.
  int64_t next = 0;  // draw of today
  double late = 0;   // milliseconds
};

REGISTER_WND(DailyLotteryFrame);

}  // namespace
