#include "game/logic/ui/kit/SlideWnd.h"

namespace {

constexpr float WIDTH = 640;
constexpr int SLIDE_MS = 200;

}  // namespace

void SlideWnd::onShow() {
  BaseWnd::onShow();
  rest_ = mRootFrame->offset();
  move(-WIDTH, 0, {});
}

void SlideWnd::onHide() {
  RemoveController(mRootFrame.get(), slide_);
  if (cover_) cover_->remove();
  mRootFrame->setOffset(rest_);
  BaseWnd::onHide();
}

void SlideWnd::leave(Handler<> then) {
  if (!isVisible() || cover_) return;
  Control& cover = mRootFrame->add<Control>("slideCover");
  cover.setSize(mRootFrame->w(), mRootFrame->h());
  cover.setTouches(TOUCH_ALL);
  cover_ = &cover;
  move(0, WIDTH, std::move(then));
}

void SlideWnd::move(float from, float to, Handler<> end) {
  RemoveController(mRootFrame.get(), slide_);
  Controller slide = CreateControllerPosition(mRootFrame.get(), Motion::Inertional, SLIDE_MS, {rest_.x + from, rest_.y},
                                              {rest_.x + to, rest_.y});
  slide.animation->onEnd = std::move(end);
  slide_ = slide.id;
}
