// On a floor of the sky tower: how long the hero has to win if he wants to leap over the next one.

#include "game/logic/activity/SkyTower.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/kit/Bar.h"
#include "launch/framework/Log.h"

namespace {

constexpr Size PANEL{435, 130};
// Centres the panel on a width of 640: (640 - 435) / 2 = 102.5.
constexpr float LEFT = (640 - PANEL.w) / 2, TOP = 60;

struct SkyTowerTimerFrame final : BaseWnd {
  // The window opens itself on this event, so it has to listen while it is hidden; whileShown
  // would be too late for that.
  void init() override { RegisterEvent(STATE_ACTIVE, &SkyTowerTimerFrame::onStateActive, this); }
  // refresh reads the jump settings without a test, so they must exist before the window shows.
  bool hasSubject() const override { return GetActivity<SkyTower>().getJumpFloorConfig().has_value(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, PANEL.w, PANEL.h, LEFT, TOP);
    mRootFrame->setPassesTouches(true);
    CreateElem({
        panel("bg", "daoJiDiKuang", {0, 0, PANEL.w, PANEL.h}).untouched(),
        label("title", "ht_20_cc_stroke", {0, 10, PANEL.w, 32}).says("SKYTOWER_JUMP_FLOOR_TIPS").untouched(),
        panel("time_bg", "daoJiDi", {(PANEL.w - 376) / 2, 50, 376, 30}).untouched(),
        picture("time_bar", "daoJiDiTiao", {(PANEL.w - 376) / 2, 50, 376, 30}).untouched(),
        label("jump_floor", "ht_18_cc_stroke", {0, 50, PANEL.w, 30}).colour("gold").untouched(),
        label("jump_time", "ht_22_cc", {0, 86, PANEL.w, 30}).untouched(),
    });
    whileShown(STATE_DEACTIVE, &SkyTowerTimerFrame::onStateDeactive);
    moveWithNotice(*mRootFrame, 58);
  }
  void onHide() override {
    timer.stop();
    BaseWnd::onHide();
  }

  void refresh() override {
    const auto [seconds, floors] = *GetActivity<SkyTower>().getJumpFloorConfig();
    // onTick measures against this, so it is set before the timer starts.
    maxTime = seconds;
    elem("jump_floor").setTitle(Localize_cns("SKYTOWER_JUMP_FLOOR", floors));
    // One label carries both figures, the full time and zero, and the 54 spaces push them apart
    // over the length of the bar.
    elem("jump_time")
        .setTitle(Localize_cns("SKYTOWER_JUMP_TIME", seconds) + std::string(54, ' ') +
                  Localize_cns("SKYTOWER_JUMP_TIME", 0));
    timer.start(30, &SkyTowerTimerFrame::onTick, this, true);
  }

  void onTick() {
    const FightSystem& fights = FightSystem::getInstance();
    // While the fight is ending the bar keeps its last length.
    if (fights.isFightEnding()) return;
    // The limit is in seconds, the fight time in milliseconds. With a limit of 60 and 45000 gone,
    // 15000 of 60000 are left, a quarter of the bar.
    const int left = maxTime * 1000 - fights.getCurFightTime();
    // At exactly 0 the bar is still drawn, empty; the window hides once the time is exceeded.
    left < 0 ? hideWnd() : setBar(*elem("time_bar").draws().front(), left, maxTime * 1000);
  }

  void onStateActive(const StateEvent& args) {
    const FightSystem& fights = FightSystem::getInstance();
    // Other states and other kinds of fights do not open the window, and neither does the replay
    // of a recorded fight.
    if (args.stateType != COMBAT_BASE_STATE || fights.getCurFightType().type != FIGHT_TYPE_DAILY) return;
    if (fights.isFightVideo()) return;
    if (!GetActivity<SkyTower>().getFloorData())
      Log::Error("SkyTowerTimerFrame.setConfig err maxTime or jumpFloor is nil! nil ,nil ");
    showWnd();
  }
  void onStateDeactive(const StateEvent& args) {
    if (args.stateType == COMBAT_BASE_STATE) hideWnd();
  }

  int maxTime = 0;  // seconds
  TimerOwner timer;
};

REGISTER_WND(SkyTowerTimerFrame, {.init = true});

}  // namespace
