#include "game/logic/ui/Deal/MarketWnd.h"

#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/PurseBar.h"

namespace {

constexpr auto CHOSEN = "ht_24_cc_stroke_saddlebrown", OTHER = "ht_24_cc_stroke_ublack";

std::string nameOf(int tab) { return "menu" + std::to_string(tab); }

}  // namespace

bool isTradeOpen() { return isWindowReady("DealFrame"); }

void MarketWnd::buildMarket(const std::vector<const char*>& titles, int shown) {
  SetLookAndFeelWindow("Wnd/template12", Rect{0, 0, 640, 960});
  mRootFrame->setLayer(Layer::Top);
  elem("title_bg").setVisible(false);
  elem("title").setVisible(false);
  elem("return").setTitle(Localize_cns("RETURN_TITLE"));
  elem("return").on(MOUSE_UP, {&MarketWnd::closeWnd, this});
  CreateElem({control<PurseBar>("purses", {120, 12, 400, 44}), tab("tab")});
  tabs_ = int(titles.size());
  shown_ = shown;
  for (int i = 1; i <= tabs_; ++i) {
    const std::string name = nameOf(i);
    CreateElem({checkBox(name, "anNiu_tab", {20 + 152 * float(std::min(i - 1, shown)), 66, 144, 58})
                    .says(titles[size_t(i - 1)])});
    elem<Tab>("tab").addItem(elem<CheckBox>(name));
    elem(name).on(MOUSE_UP, {[this, i] { chooseTab(i); }, this});
  }
  whileShown(HERO_INFO_UPDATE, &MarketWnd::showMoney);
}

void MarketWnd::addRecharge() {
  CreateElem({button("chongzhi_btn", "anNiu2_default", {20, 868, 214, 79}).says("QIANWANGCHONGZHI")});
  elem("chongzhi_btn").on(MOUSE_UP, {&showPayFrame});
}

void MarketWnd::chooseTab(int number) {
  tab_ = number;
  elem<Tab>("tab").select(number - 1);
  for (int i = 1; i <= tabs_; ++i) {
    elem(nameOf(i)).setFont(i == number ? CHOSEN : OTHER);
    elem(nameOf(i)).setVisible(i <= shown_ || i == number);
  }
  openTab(number);
}

void MarketWnd::onShow() {
  UnfoldWnd::onShow();
  showMoney();
  chooseTab(std::exchange(first_, 1));
}

void MarketWnd::showAt(int tab) {
  if (isVisible()) return chooseTab(tab);
  beginAt(tab);
  showWnd();
}

void MarketWnd::showMoney() { elem<PurseBar>("purses").refresh(); }
