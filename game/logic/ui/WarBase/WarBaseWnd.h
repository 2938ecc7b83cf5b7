#pragma once

#include "game/logic/activity/WarBase.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "launch/framework/Timer.h"

// A window of the war base. It is filled anew with whatever the server tells of the base.
class WarBaseWnd : public SlideWnd {
 protected:
  void onLoad() override { refreshOn(WAR_BASE_UPDATE); }
  void onShow() override {
    SlideWnd::onShow();
    clock_.start(1000,
                 {[this] {
                    for (int slot = 1; slot <= WarBase::slots; ++slot) askAfter(base().endOf(slot));
                    tick();
                  },
                  this},
                 true);
  }
  void askServer() override { myWarBase().sendMsgGetMyBuildInfo(); }
  void onHide() override {
    clock_.stop();
    SlideWnd::onHide();
  }
  virtual void tick() {}  // each second
  static const WarBase& base() { return myWarBase().getMyBuildRes(); }

 private:
  TimerOwner clock_;
};
