/*
 * Covers the screen with heart effects and runs a callback when they are gone. The delay and the
 * callback are stored before the window is shown; showing it starts the hearts and, if there is a
 * delay, a timer that hides it and a fade that ends with the timer. Hiding undoes this and calls
 * back last. A wedding message hands such a ceremony to FightSystem as a handler for the end of a
 * fight.
 */
#include "game/logic/ui/Bonds/LoadViewFrame.h"

#include "engine/stage/Stage.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Marriage.h"

namespace {

constexpr int WEDDING = 90144;  // an effect
constexpr int FADE = 1;         // the hearts', at the end
constexpr float FADE_SECONDS = 0.5f;

struct LoadViewFrame final : BaseWnd {
  void begin(int milliseconds, Handler<> then) {
    // A call while the window is shown keeps the running delay and callback and only lets touches
    // through.
    if (isVisible()) return holdTouches(false);
    delay = milliseconds;
    callback = std::move(then);
    showWnd();
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setLayer(Layer::Top);
    bAutoReshow = false;  // a battle ends the ceremony
    CreateElem({figure("view", {0, 0, 640, 960}).untouched()});
  }

  void onShow() override {
    constexpr float RISE = 200;  // above where they come from the hearts are thickest
    BaseWnd::onShow();
    auto& view = elem<ActorViewer>("view");
    view.clear();
    float begun = 0;  // one after the other, so that some are always to be seen
    for (const Point place : {Point{200, 100}, Point{400, 100}, Point{300, 500}}) {
      Actor& hearts = view.add(WEDDING, true);
      hearts.play("hearts");
      // The sum grows by a third each time, so the three effects stand at one third, two thirds
      // and the whole of EFFECT_SECONDS.
      hearts.update(begun += Actor::EFFECT_SECONDS / 3);
      hearts.at = {place.x, place.y + RISE};
      hearts.scale = 2;
    }
    holdTouches(delay > 0);
    // An earlier fade is stopped before the alpha is restored, or it would go on lowering it.
    view.stop(FADE);
    view.setAlpha(255);
    if (delay <= 0) return;
    close.start(delay, &LoadViewFrame::hideWnd, this);
    std::vector<Own<Animation>> end;
    // For 4000 milliseconds it waits 3.5 seconds and fades for 0.5, so the hearts are gone just as
    // the timer hides the window.
    end.push_back(waitFor(float(delay) / 1000 - FADE_SECONDS));
    end.push_back(fadeTo(0, FADE_SECONDS));
    view.run(sequence(std::move(end)), FADE);
  }
  void onHide() override {
    close.stop();
    elem<ActorViewer>("view").clear();
    delay = 0;
    BaseWnd::onHide();
    // The member is emptied before the call, so a callback that opens this window again can store
    // a new one.
    std::exchange(callback, {})();
  }
  void holdTouches(bool hold) {
    mRootFrame->setTouches(hold ? TOUCH_ALL : TOUCH_NONE);
    mRootFrame->setModal(hold);  // the key back stays out, too
  }

  int delay = 0;
  Handler<> callback;
  TimerOwner close;
};

REGISTER_WND(LoadViewFrame);

void onWedding(const G2C_MARRY_WEDDING& message) {
  constexpr int CEREMONY = 4000;
  FightSystem::getInstance().addEndFightHandler(
      {[mate = message.mate] { showLoadViewFrame(CEREMONY, {[mate] { tip("MATE_WEDDING_OVER", mate); }}); }});
}
ON_SERVER_MESSAGE(G2C_MARRY_WEDDING, onWedding);

}  // namespace

void showLoadViewFrame(int delay, Handler<> callback) { windowOf<LoadViewFrame>().begin(delay, std::move(callback)); }
