/*
 * Shows one text at a time in a banner near the top of the screen and fades it out when its time
 * is up. ShowScreenTips opens the window, restarts the timer and then sets the text. When the
 * timer fires, an alpha animation starts whose end hides the window. Hiding drops both timer and
 * animation, so that neither runs on into the next showing.
 */
#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "launch/framework/Timer.h"

namespace {

constexpr float LOWEST_HEIGHT = 50, BELOW_TOP = 150;
constexpr int FADE_MS = 500, SHORT_MS = 3000;

struct ScreenTipsFrame final : BaseWnd {
  void onLoad() override {
    SetFrameSize(*mRootFrame, 620, 60, 0, 0, "tongYongZiYuanDiTiao");
    mRootFrame->setLayer(Layer::Effect);
    mRootFrame->setPassesTouches(true);
    CreateElem({richText("msg", {0, 7, 620, LOWEST_HEIGHT})});
    elem<RichDisplayer>("msg").setCentred(true, true);
    bAutoReshow = false;  // its time is over after a battle
  }

  void onShow() override {
    // The last fade may have left the frame at alpha 0.
    mRootFrame->setAlpha(255);
    mRootFrame->setAnchor({0.5f, 0}, {0.5f, 0}, {0, BELOW_TOP});
    BaseWnd::onShow();
  }

  void onHide() override {
    BaseWnd::onHide();
    resetTimer();
  }

  void updateTimer(int milliseconds) {  // restarts the time it shows
    loadWnd();
    resetTimer();
    mRootFrame->setAlpha(255);  // a text told while the last one fades could not be read
    timer.start(milliseconds, &ScreenTipsFrame::fade, this);
  }

  void updateMsg(const std::string& text) {
    // An update may come before the banner was ever built, and is then dropped. ShowScreenTips
    // gets past this because updateTimer loads the window first.
    if (!isLoaded()) return;
    auto& msg = elem<RichDisplayer>("msg");
    AddRdContent(msg, text, {.defalut_font = "ht_28_cc", .no_change_font = true});
    // A text 80 high makes both the text and the frame 80 high; one of 30 keeps them at 50.
    const float height = std::max(msg.textSize().h, LOWEST_HEIGHT);
    msg.setSize(msg.w(), height);
    mRootFrame->setSize(mRootFrame->w(), height);
  }

  void fade() {
    // The timer would otherwise fire again and start a second fade.
    timer.stop();
    Controller action = CreateControllerAlpha(mRootFrame.get(), 0, FADE_MS);
    action.animation->onEnd = {&ScreenTipsFrame::hideWnd, this};
    frameAction = action.id;
  }

  void resetTimer() {
    timer.stop();
    RemoveController(mRootFrame.get(), frameAction);
  }

  TimerOwner timer;
  int frameAction = 0;
};

REGISTER_WND(ScreenTipsFrame);

const MsgOutput FRESH_BANNER(25, [](const std::string& text, int, int) {
  MsgSystem::HideScreenTips();
  MsgSystem::ShowScreenTips(text, SHORT_MS);
});

}  // namespace

void MsgSystem::ShowScreenTips(const std::string& text, int milliseconds) {
  auto& banner = windowOf<ScreenTipsFrame>();
  banner.showWnd();
  banner.updateTimer(milliseconds);
  banner.updateMsg(text);
}

void MsgSystem::UpdateScreenTips(const std::string& text) { windowOf<ScreenTipsFrame>().updateMsg(text); }
void MsgSystem::HideScreenTips() { windowOf<ScreenTipsFrame>().hideWnd(); }
