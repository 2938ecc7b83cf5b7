#pragma once

#include "game/logic/ui/kit/Pages.h"

// A market of the trading centre: tabs above what they show, the hero's money, and a way back. A show begins at the
// first tab unless another is wanted; a touch of the chosen one opens it again.
class MarketWnd : public UnfoldWnd {
 public:
  void showAt(int tab);  // from 1

 protected:
  static constexpr Rect LIST{20, 60, 620, 650};   // below the tabs
  static constexpr Rect FOOT{20, 711, 214, 76};   // the first button below that, beside the way back
  static constexpr Rect EMPTY{0, 193, 640, 414};  // whoever says there that nothing is in the list

  // Takes the keys of the tabs' titles; the tabs are named menu1, menu2 and so on. Those behind the first few are never
  // seen: only other screens lead there.
  void buildMarket(const std::vector<const char*>& tabs, int shown = 3);
  void addRecharge();  // a button that leads to more diamonds
  void chooseTab(int number);
  int chosenTab() const { return tab_; }
  void beginAt(int tab) { tab_ = tab; }  // the next show
  virtual void openTab(int number) = 0;
  bool opensAnew = true;  // the chosen tab too, when it is touched once more
  void onShow() override;
  void closeWnd() override;
  void forget() override { tab_ = 1; }

 private:
  void onTab(const GuiArgs& args);
  void showMoney();
  std::vector<const char*> titles_;
  int tab_ = 1, shown_ = 0;
};

// A market whose tabs open pages, each made when it is first wanted.
template <class Page>
class PagedMarketWnd : public MarketWnd {
 protected:
  virtual Own<Page> makePage(int tab) = 0;
  Page& page() const { return *page_; }

  void openTab(int tab) override {
    if (page_) page_->turnOver();
    page_ = &pages_.turnTo(std::to_string(tab), [&] { return makePage(tab); });
    page_->showWnd();
  }
  void onHide() override {
    pages_.hide();
    MarketWnd::onHide();
  }
  void forget() override {
    pages_.forget();
    MarketWnd::forget();
  }
  void onUnLoad() override { pages_.drop(); }

 private:
  Pages<Page> pages_;
  Ref<Page> page_;
};
