#pragma once

#include "game/logic/activity/WarBase.h"
#include "game/logic/role/Config.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "launch/framework/Timer.h"

// A window of the war base. It is filled anew with whatever the server tells of the base.
class WarBaseWnd : public SlideWnd {
 protected:
  void onLoad() override { whileShown(WAR_BASE_UPDATE, &WarBaseWnd::onBase); }
  void onShow() override {
    SlideWnd::onShow();
    clock_.start(1000,
                 {[this] {
                    followWork();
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
  virtual void tick() {}        // each second
  virtual void chooseAnew() {}  // how many, from what the base holds now
  static const WarBase& base() { return myWarBase().getMyBuildRes(); }
  // Every so many seconds it asks again for what the server still calls under way although its time is over, while more
  // goes on; 0: it asks once. Set in onLoad.
  int asksAgain = 0;

 private:
  void onBase() {
    chooseAnew();
    refresh();
  }
  void followWork() {
    bool isLate = false, goesOn = false;
    for (int slot = 1; slot <= WarBase::slots; ++slot)
      if (const int64_t end = base().endOf(slot)) {
        askAfter(end);
        (end < GetServerTime() ? isLate : goesOn) = true;
      }
    if (asksAgain) asksEvery = isLate && goesOn ? asksAgain : 0;
  }

  TimerOwner clock_;
};

// A window that lies over another one of the base. That one asks the server for both.
class WarBaseDetail : public WarBaseWnd {
 protected:
  void askServer() override {}
};
