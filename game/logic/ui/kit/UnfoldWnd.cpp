/*
 * Ties a window's opening and closing to an action between its frame and a control. showOutOf
 * makes the action before showing the window, so onShow finds unfold_ set and makes none of its
 * own; shown any other way, onShow makes it from the paths. closeWnd plays it back, and hideWnd
 * follows as its handler.
 */
#include "game/logic/ui/kit/UnfoldWnd.h"

void UnfoldWnd::showOutOf(const std::string& source) {
  if (isVisible() && mRootFrame->passesTouches()) hideWnd();  // it was on its way out
  if (isVisible()) return showWnd(getRelateParent());         // to the front
  cameOutOf_ = source;
  loadWnd();
  const Control& root = Engine::current().gui.root();
  const Control* control = root.find(source);
  if (opensFrom.empty() && (!control || !control->isShown())) control = root.find("MiniChatFrame/chat_btn");
  if (control && control->isShown())
    unfold_ = make<FrameExplodeAction>(*mRootFrame, *control, Handler<>(&UnfoldWnd::hideWnd, this));
  showWnd();
  if (!isVisible()) unfold_.reset();  // it had nothing to show
  if (unfold_) unfold_->showAction();
}

void UnfoldWnd::onShow() {
  BaseWnd::onShow();
  const std::string& source = !opensFrom.empty() ? opensFrom : !closesInto.empty() ? closesInto : cameOutOf_;
  if (unfold_ || source.empty()) return;
  const Control* control = Engine::current().gui.root().find(source);
  // With no control in sight the frame stands in for it, so that closing still has an action to
  // play.
  unfold_ = make<FrameExplodeAction>(*mRootFrame, control && control->isShown() ? *control : *mRootFrame,
                                     Handler<>(&UnfoldWnd::hideWnd, this));
  if (!opensFrom.empty()) unfold_->showAction();
}

void UnfoldWnd::closeWnd() { unfold_ ? unfold_->hideAction() : hideWnd(); }

void UnfoldWnd::onHide() {
  unfold_.reset();  // it gives the frame its size back
  BaseWnd::onHide();
}
