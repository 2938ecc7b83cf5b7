// On a floor of the sky tower: how long the hero has to win if he wants to leap over the next one.

#include "game/logic/activity/SkyTower.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/kit/Bar.h"
#include "launch/framework/Log.h"

namespace {

constexpr float LEFT = 102, TOP = 72;  // below the battle's clock, which makes way, too

struct SkyTowerTimerFrame final : BaseWnd {
  void init() override { RegisterEvent(STATE_ACTIVE, &SkyTowerTimerFrame::onStateActive, this); }
  bool hasSubject() const override { return GetActivity<SkyTower>().getJumpFloorConfig().has_value(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 435, 56, LEFT, TOP);  // no higher: the fighters' numbers fly below it
    mRootFrame->setPassesTouches(true);
    CreateElem({
        panel("bg", "daoJiDiKuang", {0, 0, 435, 56}).untouched(),
        label("title", "ht_16_lc_stroke", {16, 4, 310, 24}).says("SKYTOWER_JUMP_FLOOR_TIPS").untouched(),
        label("jump_floor", "ht_16_rc_stroke", {300, 4, 119, 24}).colour("gold").untouched(),
        panel("time_bg", "daoJiDi", {64, 30, 307, 18}).untouched(),
        picture("time_bar", "daoJiDiTiao", {64, 30, 307, 18}).untouched(),
        label("jump_time", "ht_16_lc", {16, 28, 48, 22}).untouched(),
        label("jump_end", "ht_16_rc", {371, 28, 48, 22}).untouched(),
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
    maxTime = seconds;
    elem("jump_floor").setTitle(Localize_cns("SKYTOWER_JUMP_FLOOR", floors));
    elem("jump_time").setTitle(Localize_cns("SKYTOWER_JUMP_TIME", seconds));
    elem("jump_end").setTitle(Localize_cns("SKYTOWER_JUMP_TIME", 0));
    timer.start(30, &SkyTowerTimerFrame::onTick, this, true);
  }

  void onTick() {
    const FightSystem& fights = FightSystem::getInstance();
    if (fights.isFightEnding()) return;
    const int left = maxTime * 1000 - fights.getCurFightTime();
    left < 0 ? hideWnd() : setBar(*elem("time_bar").draws().front(), left, maxTime * 1000);
  }

  void onStateActive(const StateEvent& args) {
    const FightSystem& fights = FightSystem::getInstance();
    if (args.stateType != COMBAT_BASE_STATE || fights.getCurFightType().type != FIGHT_TYPE_DAILY) return;
    if (fights.isFightVideo()) return;
    if (!GetActivity<SkyTower>().getFloorData()) Log::Error("SkyTowerTimerFrame.setConfig the floor has no time limit");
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
