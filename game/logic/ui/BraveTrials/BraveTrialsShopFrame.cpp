#include "game/logic/braveTrials/BraveTrialsSystemSystem.h"
#include "game/logic/ui/kit/PointsShopWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Takes the points of the trials for goods that are hard to find elsewhere. It asks for them itself: whoever lacks one
// is led here directly.
struct BraveTrialsShopFrame final : PointsShopWnd {
  BraveTrialsShopFrame()
      : PointsShopWnd("BRAVETRIALS_TXT25",
                      {.sellId = BRAVE_SHOP, .pointIcon = "yzsl_jiFenIcon02", .points = &points, .namesBelow = true},
                      [] { Send<C2G_DRAGON_QUEST_POINT>(); }) {}
  void onLoad() override {
    PointsShopWnd::onLoad();
    elem("point_icon").setImage("yzsl_jiFenIcon01");
    refreshOn(BRAVE_SHOP_INFO);
  }
  void refresh() override {
    PointsShopWnd::refresh();
    if (!BraveTrialsSystemSystem::getInstance().getPoint()) elem(balance).setTitle("");
  }
  static int points() {
    const auto& known = BraveTrialsSystemSystem::getInstance().getPoint();
    return known ? known->count : 0;
  }
};

REGISTER_WND(BraveTrialsShopFrame);

}  // namespace
