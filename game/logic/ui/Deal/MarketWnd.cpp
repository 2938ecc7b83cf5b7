#include "game/logic/ui/Deal/MarketWnd.h"

#include <algorithm>

#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/HangingTabs.h"
#include "game/logic/ui/kit/PurseBar.h"

void MarketWnd::buildMarket(const std::vector<const char*>& tabs, int shown) {
  buildScreen("", {.look = "Wnd/template12", .size = {640, 800}});
  CreateElem({
      area("dark", {-1280, -960, 3200, 960}).filled({0, 0, 0, 170}).untouched(),  // no title shows behind them
      control<PurseBar>("purses", {236, -72, 400, 44}),  // where the map has them, whose own lie behind
      control<TabRow>("menu", {20, -8, 600, 72}).on(CHECK_CHANGE, &MarketWnd::onTab),
  });
  elem<TabRow>("menu").setLook(HANGING_TABS);
  titles_ = tabs;
  shown_ = std::min(shown, int(tabs.size()));
  whileShown(HERO_INFO_UPDATE, &MarketWnd::showMoney);
}

void MarketWnd::addRecharge() {
  CreateElem({button("chongzhi_btn", "anNiu2_default", FOOT).says("QIANWANGCHONGZHI")});
  elem("chongzhi_btn").on(MOUSE_UP, {&showPayFrame});
}

void MarketWnd::chooseTab(int number) {
  tab_ = number = std::clamp(number, 1, int(titles_.size()));  // a host's table may lead anywhere
  std::vector<TabRow::Item> tabs;
  for (int i = 0; i < shown_; ++i) tabs.push_back({Localize_cns(titles_[size_t(i)])});
  elem<TabRow>("menu").show(std::move(tabs), number <= shown_ ? number - 1 : -1);
  openTab(number);
}

void MarketWnd::onTab(const GuiArgs& args) {
  if (opensAnew || args.index + 1 != tab_) chooseTab(args.index + 1);
}

void MarketWnd::onShow() {
  UnfoldWnd::onShow();
  setHideRelateWnd(true);
  showMoney();
  chooseTab(tab_);
}

// The market closes alone: the trading centre beneath it stays, or comes up again where the market was back without it.
void MarketWnd::closeWnd() {
  if (const BaseWnd* centre = getRelateParent(); centre && !centre->isVisible()) return popShowWnd();
  setHideRelateWnd(false);
  UnfoldWnd::closeWnd();
}

void MarketWnd::showAt(int tab) {
  if (isVisible()) return chooseTab(tab);
  beginAt(tab);
  showWnd();
}

void MarketWnd::showMoney() { elem<PurseBar>("purses").refresh(); }
