/*
 * Builds, shows, hides and tears down a page inside another control. Its contents are built by the
 * first showWnd(), kept through hideWnd() and dropped by unLoadWnd(); mbLoad and mVisible track
 * these two states, and subscribe() is switched on and off along with showing and hiding.
 */
#include "game/logic/ui/BaseCtrlWnd.h"

#include "game/logic/ui/BaseWnd.h"

BaseCtrlWnd::BaseCtrlWnd(Control& frame, const std::string& name, Rect place) : page_(&frame.add<Control>(name)) {
  page_->setPos(place.x, place.y);
  page_->setSize(place.w, place.h);
  page_->setVisible(false);
}

void BaseCtrlWnd::loadWnd() {
  // Marked as loaded before onLoad() runs, so a call from within it returns at once.
  if (std::exchange(mbLoad, true)) return;
  try {
    onLoad();
  } catch (...) {  // what is half built is not kept: the next show tries again
    drop();
    throw;
  }
}

void BaseCtrlWnd::unLoadWnd() {
  if (!mbLoad) return;
  onUnLoad();
  drop();
}

void BaseCtrlWnd::drop() {
  mbLoad = false;
  forgetEvents();
  mElemList.clear();
  if (page_) page_->removeChildren();
}

void BaseCtrlWnd::showWnd() {
  if (std::exchange(mVisible, true)) return;
  try {
    loadWnd();
    page_->setVisible(true);
    subscribe(true);
    onShow();
    askAndFill();
  } catch (...) {
    Engine::current().call("hide", [this] { hideWnd(); });
    // Reset by hand, since hideWnd() does nothing when building failed: drop() has then already
    // cleared mbLoad.
    mVisible = false;
    subscribe(false);
    page_->setVisible(false);
    throw;
  }
}

void BaseCtrlWnd::hideWnd() {
  if (!mbLoad || !std::exchange(mVisible, false)) return;
  subscribe(false);
  onHide();
  if (mVisible) return;  // what its end has led to has shown it again at once
  if (page_) page_->setVisible(false);
  if (beginsAnew) forget();
}

bool BaseCtrlWnd::isSetAside() const {
  // Climbs to the child of the topmost control, which is what each window's root frame is compared
  // with.
  const Control* frame = page_.get();
  while (frame && frame->parent() && frame->parent()->parent()) frame = frame->parent();
  return std::ranges::any_of(WndList::getInstance().g_WndList, [frame](const BaseWnd* window) {
    return frame && window->getRootFrame() == frame && window->isSetAside();
  });
}

void BaseCtrlWnd::turnOver() {
  if (!mVisible) return;
  hideWnd();
  if (!mVisible) forget();
}

void BaseCtrlWnd::destory() {
  hideWnd();
  unLoadWnd();
  if (page_) page_->remove();
  WndContent::destory();
}
