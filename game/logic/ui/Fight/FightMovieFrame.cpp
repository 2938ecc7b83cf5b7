/*
 * Frames a story with two black bars: MOVIE_BEGIN opens the window and slides them in, MOVIE_END
 * slides them out and hides the window at the end of that move. In between the window is modal,
 * and a tap on it asks MovieSystem for what comes next.
 */
#include "game/logic/scene/MovieSystem.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/Actions.h"

namespace {

constexpr float BAR = 150, HEIGHT = 960;
constexpr int SLIDE_MS = 500;

// The black bars above and below a story. The upper one comes down by half.
struct FightMovieFrame final : BaseWnd {
  void init() override { RegisterEvent(MOVIE_BEGIN, &FightMovieFrame::onStateActive, this); }
  // If the window is still up, onShow is called directly, and slide then replaces the leaving
  // moves, among them the one that carries the call to hideWnd.
  void onStateActive() { isVisible() ? onShow() : showWnd(); }  // the next may begin while the bars still leave

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, HEIGHT, 0, 0);
    mRootFrame->on(MOUSE_UP, {[] { MovieSystem::getInstance().next(); }, this});
    CreateElem({
        area("top", {0, -BAR, 640, BAR}).filled({0, 0, 0, 255}).untouched(),
        area("bottom", {0, HEIGHT, 640, BAR}).filled({0, 0, 0, 255}).untouched(),
    });
    whileShown(MOVIE_END, &FightMovieFrame::onStateDeactive);
  }
  void onShow() override {
    BaseWnd::onShow();
    mRootFrame->setModal(true);  // a tap leads to the next line
    mRootFrame->setTouches(TOUCH_PRESS);
    slide({{0, -BAR}, {0, -BAR / 2}}, {{0, HEIGHT}, {0, HEIGHT - BAR}});
  }
  void onStateDeactive() {
    mRootFrame->setModal(false);
    mRootFrame->setTouches(TOUCH_NONE);
    slide({{0, -BAR / 2}, {0, -BAR}, Motion::Linear}, {{0, HEIGHT - BAR}, {0, HEIGHT}, Motion::Linear},
          {&FightMovieFrame::hideWnd, this});
  }
  void onUnLoad() override {
    top.reset();
    bottom.reset();
  }

  // The end handler goes to the lower bar alone, so it is given once for the pair; both moves take
  // SLIDE_MS.
  void slide(Way above, Way below, Handler<> end = {}) {
    top = make<MoveAction>(elem("top"), SLIDE_MS, above);
    bottom = make<MoveAction>(elem("bottom"), SLIDE_MS, below, std::move(end));
    top->run();
    bottom->run();
  }

  Own<MoveAction> top, bottom;
};

REGISTER_WND(FightMovieFrame, {.init = true});

}  // namespace
