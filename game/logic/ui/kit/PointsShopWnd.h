#pragma once

#include "game/logic/ui/kit/PointsShop.h"
#include "game/logic/ui/kit/SlideWnd.h"

// A window that sells for points of one kind: how many the hero has, and what they buy.
class PointsShopWnd : public SlideWnd {
 protected:
  PointsShopWnd(const char* titleKey, PointsShop::Rules rules, void (*askForPoints)())
      : titleKey_(titleKey), rules_(std::move(rules)) {
    rules_.askForPoints = askForPoints;
  }
  void onLoad() override;  // a window refreshes on whatever tells that the points have changed
  void onShow() override;
  void askServer() override { rules_.askForPoints(); }
  void refresh() override;

  const char* balance = "point";  // the label with the hero's points

 private:
  const char* titleKey_;
  PointsShop::Rules rules_;
};
