#include "game/logic/ui/kit/SlideWnd.h"

namespace {

constexpr float WIDTH = 640;
constexpr int SLIDE_MS = 200;

}  // namespace

void SlideWnd::onShow() {
  BaseWnd::onShow();
  if (isVisible()) slide({{comesFrom, 0}, {}});
}

void SlideWnd::onHide() {
  slide_.reset();
  if (cover_) cover_->remove();
  BaseWnd::onHide();
}

void SlideWnd::leave(Handler<> then) {
  if (!isVisible() || cover_) return;
  Control& cover = mRootFrame->add<Control>("slideCover");
  cover.setSize(mRootFrame->w(), mRootFrame->h());
  cover.setTouches(TOUCH_ALL);
  cover_ = &cover;
  Engine::current().gui.loseTouch();  // a finger that still rests on it, as the key back closes it
  slide({{}, {WIDTH, 0}}, std::move(then));
}

void SlideWnd::finishLeaving() {
  if (!isLeaving()) return;
  slide_->finish();
  _hideWnd();  // when it is the last step itself that shows the window anew
}

void SlideWnd::slide(Way way, Handler<> end) {
  slide_.reset();
  slide_ = make<MoveAlignAction>(*mRootFrame, SLIDE_MS, way, std::move(end));
  slide_->run();
}
