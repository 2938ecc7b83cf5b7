/*
 * Sells goods for elite points. The PointsShop control handles the goods, while this window
 * supplies the balance from fight().score, requests it from the server for its kind of fight, and
 * passes news on to the shop.
 */
#include "game/logic/role/Hero.h"
#include "game/logic/ui/EliteFight/EliteWnd.h"
#include "game/logic/ui/kit/PointsShop.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// What elite points buy.
struct LegionScoreFrame final : EliteWnd {
  void onLoad() override {
    buildScreen("LEGION_FIGHTCONTENT21", Layer::Top);
    CreateElem({
        panel("point_bg", "zhiTiao", {200, 72, 240, 44}),
        picture("point_icon", "bwdh_shangDianIcon02", {214, 77, 34, 34}),
        label("point", "ht_24_cc_stroke", {254, 72, 170, 44}).colour("gold"),
        control<PointsShop>("goods", {17, 126, 605, 700}),
    });
    elem<PointsShop>("goods").create({.sellId = LEFIONFIGHTERS_SHOP,
                                      .pointIcon = "bwdh_shangDianIcon01",
                                      .points = [this] { return fight().score; },
                                      .plainFrames = true,
                                      .brief = true,
                                      .asksAgain = true,
                                      .askForPoints = [] { Send<C2G_FACTION_BUILD_POINT>(); }});
    whileShown(LEGION_SCORE_INFO, &LegionScoreFrame::onScore);
    refreshOn(HERO_INFO_UPDATE);
  }

  void onShow() override {
    elem<PointsShop>("goods").open();
    EliteWnd::onShow();
  }
  void askServer() override {
    isGlobal() ? Send<C2G_FACELITESERVER_GET_SCORE>() : Send<C2G_FACTIONELITEWAR_GET_SCORE>();
  }

  void onScore() {
    // A new score settles the purchase that was pending, so it is forgotten before the redraw.
    elem<PointsShop>("goods").forgetPurchase();
    refresh();
  }
  void refresh() override {
    const int points = fight().score;
    // A score of 0 is shown only once the server has answered. Before that the label stays blank,
    // so that nobody takes a missing answer for an empty purse.
    elem("point").setTitle(points || isTold() ? std::to_string(points) : "");
    elem<PointsShop>("goods").refresh();
  }
};

REGISTER_WND(LegionScoreFrame);
REGISTER_WND_AS(LegionScoreFrame, "GlobalLegionScoreFrame");

}  // namespace
