#include "game/logic/braveTrials/BraveTrialsSystemSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/PointsShop.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Takes the points of the trials for goods that are hard to find elsewhere.
struct BraveTrialsShopFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("BRAVETRIALS_TXT25", Layer::Modal);
    CreateElem({
        panel("point_bg", "zhiTiao", {200, 72, 240, 44}),
        picture("point_icon", "yzsl_jiFenIcon01", {214, 76, 36, 36}),
        label("point", "ht_24_cc_stroke", {254, 72, 170, 44}).colour("gold"),
        control<PointsShop>("scroll", {40, 126, 572, 724}),
    });
    elem<PointsShop>("scroll").create({.sellId = BRAVE_SHOP, .pointIcon = "yzsl_jiFenIcon02", .points = &points});
    refreshOn(BRAVE_SHOP_INFO);
  }

  void onShow() override {
    Send<C2G_DRAGON_QUEST_POINT>();
    elem<PointsShop>("scroll").open();
    SlideWnd::onShow();
  }

  void refresh() override {
    elem("point").setTitle(std::to_string(points()));
    elem<PointsShop>("scroll").refresh();
  }

  static int points() {
    const auto& known = BraveTrialsSystemSystem::getInstance().getPoint();
    return known ? known->count : 0;
  }
};

REGISTER_WND(BraveTrialsShopFrame);

}  // namespace
