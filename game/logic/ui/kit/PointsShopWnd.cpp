/*
 * Sets the hero's points above a PointsShop, both fed by the same rules; refresh() renews the two
 * together.
 */
#include "game/logic/ui/kit/PointsShopWnd.h"

void PointsShopWnd::onLoad() {
  buildScreen(titleKey_, Layer::Top);
  CreateElem({
      panel("point_bg", "zhiTiao", {200, 72, 240, 44}),
      picture("point_icon", rules_.pointIcon, {214, 76, 36, 36}),
      label(balance, "ht_24_cc_stroke", {254, 72, 170, 44}).colour("gold"),
      control<PointsShop>("goods", {17, 126, 605, 700}),
  });
  elem<PointsShop>("goods").create(rules_);
}

void PointsShopWnd::onShow() {
  elem<PointsShop>("goods").open();
  SlideWnd::onShow();
}

void PointsShopWnd::refresh() {
  const int points = rules_.points();
  // Zero stays blank until isTold(), so an unknown balance does not look like an empty one.
  elem(balance).setTitle(points || isTold() ? std::to_string(points) : "");
  elem<PointsShop>("goods").refresh();
}
