/*
 * Sells goods for the points of the knights' trial on top of the common points shop. The balance
 * comes with the layer info, so the shop queries the layer and redraws at each
 * INSTANCE_LAYER_UPDATE for the knights.
 */
#include "game/logic/activity/Instances.h"
#include "game/logic/ui/kit/PointsShopWnd.h"

namespace {

// Takes the points of the knights' trial.
struct KnightShopFrame final : PointsShopWnd {
  KnightShopFrame()
      : PointsShopWnd(
            "HORSEMAN_SHOP",
            {.sellId = KNIGHT_SHOP, .pointIcon = "qiShi_jiFen", .points = &points, .brief = true, .asksAgain = true},
            [] { GetActivity<KnightCopy>().orders.queryLayer(); }) {}
  void onLoad() override {
    PointsShopWnd::onLoad();
    elem("point_bg").setVisible(false);
    whileShown(INSTANCE_LAYER_UPDATE, &KnightShopFrame::updateWnd);
  }
  void updateWnd(const Instance& changed) {
    if (changed != Instance::KnightCopy) return;
    // Drops the remembered purchase before the goods are redrawn with the new balance.
    elem<PointsShop>("goods").forgetPurchase();
    refresh();
  }
  // Hides the goods until the info has come, so the 0 that points() gives meanwhile is not taken
  // for the balance.
  void refresh() override {
    const bool isKnown = GetActivity<KnightCopy>().getLayerInfo().has_value();  // what he can pay
    elem("goods").setVisible(isKnown);
    if (isKnown) PointsShopWnd::refresh();
  }
  static int points() {
    const auto& known = GetActivity<KnightCopy>().getLayerInfo();
    return known ? known->point : 0;
  }
};

REGISTER_WND(KnightShopFrame);

}  // namespace
