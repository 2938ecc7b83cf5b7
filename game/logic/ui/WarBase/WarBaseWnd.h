#pragma once

#include "game/logic/activity/WarBase.h"
#include "game/logic/ui/kit/SetAside.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "launch/framework/Timer.h"

// A window of the war base. It is filled anew with whatever the server tells of the base, which is asked for at every
// show, and when something there has ended.
class WarBaseWnd : public SlideWnd {
 protected:
  void onLoad() override { refreshOn(WAR_BASE_UPDATE); }
  void onShow() override {
    SlideWnd::onShow();
    clock_.start(1000, {&WarBaseWnd::beat, this});
  }
  void askServer() override { myWarBase().sendMsgGetMyBuildInfo(); }
  void onHide() override {
    refreshes_ = 0;
    clock_.stop();
    SlideWnd::onHide();
  }
  virtual void tick() {}  // each second
  // Asked once by each refresh: whether it begins anew what the player chooses here. The answer to the question that
  // comes with the show is no news.
  bool beginsAnew() { return ++refreshes_ != 2 && !isSetAside(); }
  static const WarBase& base() { return myWarBase().getMyBuildRes(); }

 private:
  void beat() {
    myWarBase().askWhenDue();
    tick();
  }
  TimerOwner clock_;
  int refreshes_ = 0;
};
