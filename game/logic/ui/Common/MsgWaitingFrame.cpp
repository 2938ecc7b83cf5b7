#include "game/logic/ui/Common/MsgWaitingFrame.h"

#include <cmath>

#include "game/logic/scene/InputLock.h"
#include "game/logic/ui/BaseWnd.h"
#include "launch/framework/Timer.h"

namespace {

constexpr float MARK = 116;
constexpr int DELAY_MS = 500, TURN_MS = 100;
constexpr double MAX_MSG_WAIT_TIME = 30000, DEGREES_PER_MS = 0.3;
constexpr auto OWNER = "MsgWaitingFrame";

class MsgWaitingFrame final : public BaseWnd {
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
    CreateElem({
        {.index_type = PLAIN_WINDOW, .name = "Circle_frame", .image = "zhuanDong", .x = 0, .y = 0, .w = MARK, .h = MARK},
        {.index_type = PLAIN_WINDOW, .name = "star_frame", .image = "di", .x = 0, .y = 0, .w = MARK, .h = MARK},
        {.index_type = PLAIN_WINDOW, .name = "info_frame", .x = (MARK - 200) / 2, .y = (MARK - 30) / 2, .w = 200, .h = 30},
        {.index_type = LABEL, .name = "info", .parent = "info_frame", .font = "ht_18_cc", .color = Colour{},
         .scale_image = "xuanXiangHeiDi", .x = 0, .y = 0, .w = 200, .h = 30},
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

  void onMsgWaitBegin(const MsgWait& wait) {
    if (delayedShow.isLive()) return;
    text = wait.text;
    delayedShow.start(DELAY_MS, &MsgWaitingFrame::showMark, this);
    if (wait.lockInput) SetGlobalInputStatus(false, OWNER);
    bShowAlways = wait.bAlways;
  }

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

  void animRotate(double elapsed) {
    during += elapsed;
    if (!bShowAlways && during > MAX_MSG_WAIT_TIME) return hideWnd();
    elem("Circle_frame").setRotation(float(std::fmod(during * DEGREES_PER_MS, 360)));
  }

  TimerOwner rotation, delayedShow;
  double during = 0;
  bool bShowAlways = false;
  std::string text;
};

REGISTER_WND(MsgWaitingFrame, {.path = "Common/MsgWaitingFrame", .table = COMMON_WNDS, .init = true, .common = true});

}  // namespace
