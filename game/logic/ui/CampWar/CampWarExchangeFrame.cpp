/*
 * Sells goods for camp points through the shared points shop, which it sets up with the shop's id,
 * the icon, the source of the balance and the request that updates it.
 */
#include "game/logic/activity/CampWar.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/kit/PointsShopWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// What camp points buy.
struct CampWarExchangeFrame final : PointsShopWnd {
  CampWarExchangeFrame()
      : PointsShopWnd("WARFARE_DUIHUANJIANGLI",
                      {.sellId = ZHENYING_SELLID,
                       .pointIcon = "icon_zy_jifen_2",
                       .points = [] { return points().value_or(0); },
                       .isAskedFor = true,
                       .plainFrames = true},
                      [] { Send<C2G_ZHENXING_UPDATE_POINT>(); }) {}
  void onLoad() override {
    PointsShopWnd::onLoad();
    refreshOn(CAMP_WAR_POINT, HERO_INFO_UPDATE);
  }
  void refresh() override {
    PointsShopWnd::refresh();
    // The shop is given 0 while the points are unknown, so the text is cleared after the base has
    // refreshed, not before.
    if (!points()) elem(balance).setTitle("");  // until the server tells
  }
  static const std::optional<int>& points() { return GetActivity<CampWar>().getCampWarPoint(); }
};

REGISTER_WND(CampWarExchangeFrame);

}  // namespace
