#pragma once

#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/FrameZoomAction.h"

// A box that opens out of its own middle, and closes back into that.
class ZoomWnd : public BaseWnd {
 protected:
  void onUnLoad() override { zoom_.reset(); }
  void onShow() override {
    if (!zoom_) zoom_ = make<FrameZoomAction>(*mRootFrame, Handler<>(&ZoomWnd::hideWnd, this));
    BaseWnd::onShow();
    zoom_->runShowAction();
  }
  void onHide() override {
    zoom_->stop();
    BaseWnd::onHide();
  }
  void closeWnd() override { zoom_->runHideAction(); }

 private:
  Own<FrameZoomAction> zoom_;
};
