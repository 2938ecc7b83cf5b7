#include "game/logic/activity/Instances.h"
#include "game/logic/ui/kit/PointsShop.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

// Takes the points of the knights' trial.
struct KnightShopFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("HORSEMAN_SHOP", Layer::Modal);
    CreateElem({
        panel("point_bg", "zhiTiao", {200, 72, 240, 44}),
        picture("point_icon", "qiShi_jiFen", {214, 76, 36, 36}),
        label("point", "ht_24_cc_stroke", {254, 72, 170, 44}).colour("gold"),
        control<PointsShop>("scroll", {40, 126, 572, 724}),
    });
    elem<PointsShop>("scroll").create({.sellId = KNIGHT_SHOP, .pointIcon = "qiShi_jiFen", .points = &points});
    refreshOn(INSTANCE_LAYER_UPDATE);
  }

  void onShow() override {
    GetActivity<KnightCopy>().orders.queryLayer();
    elem<PointsShop>("scroll").open();
    SlideWnd::onShow();
  }

  void refresh() override {
    elem("point").setTitle(std::to_string(points()));
    elem<PointsShop>("scroll").refresh();
  }

  static int points() {
    const auto& known = GetActivity<KnightCopy>().getLayerInfo();
    return known ? known->point : 0;
  }
};

REGISTER_WND(KnightShopFrame);

}  // namespace
