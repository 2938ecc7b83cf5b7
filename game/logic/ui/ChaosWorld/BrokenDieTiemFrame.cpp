/*
 * Counts a banishment down and takes diamonds to end it early. A timer of one second runs while
 * the window is shown; each tick reads the end time from the saved record, works out the fine for
 * what is left and hides the window when nothing is left.
 */
#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Timer.h"

namespace {

constexpr int SECOND_MS = 1000;

// Whoever fell as a robber is banished for a while, or pays.
struct BrokenDieTiemFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("", {500, 360}, {"FINAL_BOSS_TIPS2", &BrokenDieTiemFrame::onPunishTime, "Rebirth_btn"});
    elem("bg").setImage("tips");
    CreateElem({
        richText("tips", {30, 36, 440, 150}),
        label("time", "ht_28_cc_stroke", {30, 194, 440, 44}).colour("lime"),
    });
  }
  void onHide() override {
    ticks.stop();
    BaseWnd::onHide();
  }

  void refresh() override { ticks.start(SECOND_MS, &BrokenDieTiemFrame::onRefresh, this, true); }
  void onRefresh() {
    const int64_t left = getSaveRecord(ROBBER_PUNISHMENT).whole() - GetServerTime();
    if (left <= 0) return hideWnd();
    // Kept for the button, so that the balance is compared with the same fine that the text shows.
    price = robberFine(left);
    elem("time").setTitle(clockText(left));
    AddRdContent(elem<RichDisplayer>("tips"), Localize_cns("HUNDUNSHIJIE18", price),
                 {.defalut_font = "ht_20_lc", .default_color = "white"});
  }

  void onPunishTime() {
    // The window stays open after the request. It closes at the first tick that finds the record's
    // end time no longer ahead of the server's clock.
    if (GetHeroProperty(HERO_DIAMONDS) >= price) return Send<C2G_ROBBER_CLEAR_PUNISH>();
    showPayFrame();
    tip("NOT_HAVE_ENOUGH_GOLD");
  }

  int64_t price = 0;  // in diamonds
  TimerOwner ticks;
};

REGISTER_WND(BrokenDieTiemFrame);

}  // namespace
