/*
 * Covers the screen with a spinning picture and a countdown while a replay is on its way.
 * COMBAT_FIGHT_VIDEO_APPLY opens the window and is registered in init, not in onLoad, because it
 * has to be heard before the window is built. COMBAT_FIGHT_VIDEO_BEGIN hides it, or else the clock
 * that runs from onShow to onHide ends the wait.
 */
#include "game/logic/fight/FightEvents.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/Actions.h"
#include "launch/framework/Timer.h"

namespace {

constexpr int GIVES_UP = 11;  // seconds
constexpr int TURN_MS = 7000;

// While a replay is fetched. It gives up by itself.
struct WaitFightVideoFrame final : BaseWnd {
  void init() override { RegisterEvent(COMBAT_FIGHT_VIDEO_APPLY, &WaitFightVideoFrame::onFightVideoApply, this); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    bAutoReshow = false;  // the replay comes now or not at all
    CreateElem({
        picture("waitExternal", "zhuanDong", {262, 422, 116, 116}).untouched(),
        picture("waitInterior", "dengDaiLuXiang", {262, 422, 116, 116}).untouched(),
        label("tips", "ht_24_cc_stroke", {180, 546, 280, 40})
            .onPanel("xuanXiangHeiDi")
            .says("FIGHT_VIDEO_WAIT")
            .untouched(),
        label("time", "ht_24_cc_stroke", {262, 422, 116, 116}).colour("red").untouched(),
    });
    rotateAction = make<SpinAction>(elem("waitInterior"), TURN_MS);
    whileShown(COMBAT_FIGHT_VIDEO_BEGIN, &WaitFightVideoFrame::hideWnd);
  }

  void onShow() override {
    BaseWnd::onShow();
    // The same object serves later waits, so each one has to count from zero.
    tick = 0;
    clock.start(1000, &WaitFightVideoFrame::onVpTickEvent, this);
    rotateAction->run();
  }
  void onHide() override {
    clock.stop();
    rotateAction->stop();
    BaseWnd::onHide();
  }
  // The action turns a picture made in onLoad, so it goes with it; the next onLoad makes another.
  void onUnLoad() override { rotateAction = {}; }

  void onFightVideoApply() { showWnd(); }
  void onVpTickEvent(double elapsed) {
    // A tick of 2999.7 counts as 3 seconds and leaves 8; cut off without the half, it would show
    // 9. The first tick shows 10, the eleventh reaches 0 and gives up.
    tick += elapsed;
    // The frames of a second may add up to a little less.
    const int left = GIVES_UP - int((tick + 0.5) / 1000);
    if (left > 0) return elem("time").setTitle(std::to_string(left));
    GiveUpFightVideo();
    hideWnd();
    tip("FIGHT_VIDEO_LATE");
  }

  TimerOwner clock;
  double tick = 0;
  Own<SpinAction> rotateAction;
};

REGISTER_WND(WaitFightVideoFrame, {.mode = LOAD_RECYCLE, .init = true});

}  // namespace
