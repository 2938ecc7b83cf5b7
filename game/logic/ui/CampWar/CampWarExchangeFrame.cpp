#include "game/logic/activity/CampWar.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/kit/PointsShop.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// What camp points buy.
struct CampWarExchangeFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("WARFARE_DUIHUANJIANGLI", Layer::Modal);
    CreateElem({
        panel("point_bg", "zhiTiao", {200, 72, 240, 44}),
        picture("point_icon", "icon_zy_jifen_2", {214, 77, 34, 34}),
        label("point", "ht_24_cc_stroke", {254, 72, 170, 44}).colour("gold"),
        control<PointsShop>("goods", {40, 126, 572, 724}),
    });
    elem<PointsShop>("goods").create(
        {.sellId = ZHENYING_SELLID, .pointIcon = "icon_zy_jifen_2", .points = [] { return points().value_or(0); }});
    refreshOn(CAMP_WAR_POINT, HERO_INFO_UPDATE);
  }

  void onShow() override {
    Send<C2G_ZHENXING_UPDATE_POINT>();
    elem<PointsShop>("goods").open();
    SlideWnd::onShow();
  }

  void refresh() override {
    elem("point").setTitle(points() ? std::to_string(*points()) : "");
    elem<PointsShop>("goods").refresh();
  }

  static const std::optional<int>& points() { return GetActivity<CampWar>().getCampWarPoint(); }
};

REGISTER_WND(CampWarExchangeFrame);

}  // namespace
