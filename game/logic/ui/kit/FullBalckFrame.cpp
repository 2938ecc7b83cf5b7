/*
 * Lays a black area over the screen and fades it by the alpha of the root frame: dark in the given
 * time, then clear in 800 ms, with the handler called as soon as it is black. A call while it is
 * visible starts again from clear, and its handler replaces one still waiting.
 */
#include "game/logic/ui/kit/FullBalckFrame.h"

#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"

namespace {

constexpr int CLEARING_MS = 800;
constexpr float CLEAR = 0, BLACK = 255;

struct FullBalckFrame final : BaseWnd {
  void fade(int milliseconds, Handler<> then) {
    darkens = milliseconds;
    next = std::move(then);
    isVisible() ? onShow() : showWnd();
  }

  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setLayer(Layer::Effect);
    mRootFrame->setModal(true);
    CreateElem({area("black", {0, 0, 640, 960}).filled({0, 0, 0, 255})});
  }

  void onShow() override {
    BaseWnd::onShow();
    mRootFrame->setAlpha(CLEAR);
    turn(darkens, BLACK,
         {[this] {
            // Started before next runs, so that a fade begun by next replaces the clearing and not
            // the other way round.
            turn(CLEARING_MS, CLEAR, {&FullBalckFrame::hideWnd, this});
            std::exchange(next, {})();
          },
          this});
  }

  void turn(int milliseconds, float alpha, Handler<> end) {
    action = make<AlphaAction>(*mRootFrame, milliseconds, alpha, std::move(end));
    action->run();
  }

  void fastFinishAlphaChange() {
    if (isVisible()) action->finish();
  }

  int darkens = 0;
  Handler<> next;
  Own<AlphaAction> action;
};

REGISTER_WND(FullBalckFrame, {.common = true});

}  // namespace

void showFullBalckFrame(int milliseconds, Handler<> then) {
  windowOf<FullBalckFrame>().fade(milliseconds, std::move(then));
}
void fastFinishAlphaChange() { windowOf<FullBalckFrame>().fastFinishAlphaChange(); }
