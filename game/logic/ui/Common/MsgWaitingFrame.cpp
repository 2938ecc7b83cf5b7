/*
 * Shows a turning mark while the game waits for something, driven by the MSG_WAIT_BEGIN and
 * MSG_WAIT_END events. A begin starts a half-second delay, so a quick end leaves no mark on the
 * screen. Once shown, the window is modal and a second timer turns the mark and counts the time,
 * until the end event or the limit hides it.
 */
#include <cmath>

#include "game/logic/message/MsgWait.h"
#include "game/logic/scene/InputLock.h"
#include "game/logic/ui/BaseWnd.h"
#include "launch/framework/Timer.h"

namespace {

constexpr float MARK = 116;
constexpr int DELAY_MS = 500, TURN_MS = 100;
// At 0.3 degrees per millisecond a 100 ms tick turns the mark by 30 degrees, and a full turn takes
// 1.2 seconds.
constexpr double MAX_MSG_WAIT_TIME = 10000, DEGREES_PER_MS = 0.3;
constexpr auto OWNER = "MsgWaitingFrame";

struct MsgWaitingFrame final : BaseWnd {
  void init() override {
    RegisterEvent(MSG_WAIT_BEGIN, &MsgWaitingFrame::onMsgWaitBegin, this);
    RegisterEvent(MSG_WAIT_END, &MsgWaitingFrame::onMsgWaitEnd, this);
  }

  void destory() override {
    UnRegisterEvent(MSG_WAIT_BEGIN, &MsgWaitingFrame::onMsgWaitBegin, this);
    UnRegisterEvent(MSG_WAIT_END, &MsgWaitingFrame::onMsgWaitEnd, this);
    resetDelayShowTimer();
    BaseWnd::destory();
  }

  void onLoad() override {
    mRootFrame->setSize(MARK, MARK);
    mRootFrame->centre();
    mRootFrame->setLayer(Layer::Effect);  // nothing beneath it may be sent twice
    CreateElem({
        area("Circle_frame", {0, 0, MARK, MARK}).onPicture("zhuanDong"),
        area("star_frame", {0, 0, MARK, MARK}).onPicture("di"),
        area("info_frame", {(MARK - 200) / 2, (MARK - 30) / 2, 200, 30}),
        label("info", "ht_18_cc", {0, 0, 200, 30}).in("info_frame").onPanel("xuanXiangHeiDi"),
    });
  }

  void onShow() override {
    mRootFrame->setModal(true);
    BaseWnd::onShow();
    during = 0;
    rotation.start(TURN_MS, &MsgWaitingFrame::animRotate, this);
  }

  void onHide() override {
    BaseWnd::onHide();
    mRootFrame->setModal(false);
    rotation.stop();
    bShowAlways = false;
    SetGlobalInputStatus(true, OWNER);
  }

  // While a delay is running, further begins are ignored and the first wait keeps its text and
  // handler. If lockInput is unset, input is locked only for a wait with no text that is not
  // bAlways.
  void onMsgWaitBegin(const MsgWait& wait) {
    if (delayedShow.isLive()) return;
    text = wait.text;
    delayedShow.start(DELAY_MS, &MsgWaitingFrame::showMark, this);
    const bool saysNothing = wait.text.empty() && !wait.bAlways;
    if (wait.lockInput.value_or(saysNothing)) SetGlobalInputStatus(false, OWNER);
    bShowAlways = wait.bAlways;
    unanswered = wait.unanswered;
  }

  // Ending the delay also lifts the input lock; from here the modal window holds back touches
  // instead.
  void showMark() {
    resetDelayShowTimer();
    showWnd();
    elem("info").setTitle(text);
    elem("info_frame").setVisible(!text.empty());
  }

  void onMsgWaitEnd() {
    resetDelayShowTimer();
    hideWnd();
  }

  void resetDelayShowTimer() {
    if (!delayedShow.isLive()) return;
    delayedShow.stop();
    SetGlobalInputStatus(true, OWNER);
  }

  // The handler is taken out of its field before it runs, so it cannot run twice, and a new one
  // stored meanwhile is not lost.
  void giveUp() {
    hideWnd();
    std::exchange(unanswered, {})();
  }

  // The angle follows from the total time, not from the last angle: 1500 ms gives 450, which wraps
  // to 90 degrees.
  void animRotate(double elapsed) {
    during += elapsed;
    if (!bShowAlways && during > MAX_MSG_WAIT_TIME) return giveUp();
    elem("Circle_frame").setRotation(float(std::fmod(during * DEGREES_PER_MS, 360)));
  }

  TimerOwner rotation, delayedShow;
  double during = 0;
  bool bShowAlways = false;
  std::string text;
  Handler<> unanswered;
};

REGISTER_WND(MsgWaitingFrame, {.table = COMMON_WNDS, .init = true, .common = true});

}  // namespace
