#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/kit/PointsShopWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// What the points of the nation war buy. It asks for the goods itself, for tips of items lead here as well.
struct NationWarExchangeFrame final : PointsShopWnd {
  NationWarExchangeFrame()
      : PointsShopWnd("GLOBAL_NATION_WAR_BTN29",
                      {.sellId = NATION_SHOP,
                       .pointIcon = "gzxt_ziyuanIcon02",
                       .points = [] { return nationWar().nationPoint; },
                       .plainFrames = true},
                      [] { Send<C2G_GUOZHAN_QUERY_GOLD>(); }) {}
  void onLoad() override {
    PointsShopWnd::onLoad();
    elem("point_icon").setImage("gzxt_ziyuanIcon01");
    refreshOn(NATION_GOLD, HERO_INFO_UPDATE);
  }
};

REGISTER_WND(NationWarExchangeFrame);

}  // namespace
