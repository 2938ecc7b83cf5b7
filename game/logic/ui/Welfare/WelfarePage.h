#pragma once

#include <functional>
#include <map>
#include <string>

#include "game/logic/ui/BaseCtrlWnd.h"

// What the pages of the gifts ask of their window.
class WelfareHub {
 public:
  virtual void onImeShow(float top) = 0;  // stands with its lower edge there
  virtual void onImeHide() = 0;

 protected:
  ~WelfareHub() = default;
};

class WelfareWnd : public BaseCtrlWnd {
 public:
  WelfareWnd(Control& frame, const std::string& name, Rect place, WelfareHub& window)
      : BaseCtrlWnd(frame, name, place), hub(window) {}

 protected:
  WelfareHub& hub;
};

// A page registers itself at its place among the tabs:
//   const WelfarePage FUND(2, {"InvestmentWindow", "INVESTMENT_ACTIVITY", &WelfarePage::make<InvestmentWindow>});
struct WelfarePage {
  struct Entry {
    const char *name, *titleKey;
    Own<WelfareWnd> (*make)(Control& frame, const std::string& name, Rect place, WelfareHub& hub);
    int outId = 0;          // by which the server switches it off
    const char* tips = "";  // the beginning of the keys that give its tab a red dot
    bool inReview = true;   // stays while a store reviews the client
  };
  WelfarePage(int order, Entry entry) { all().emplace(order, entry); }

  template <class Page>
  static Own<WelfareWnd> make(Control& frame, const std::string& name, Rect place, WelfareHub& hub) {
    return engine::make<Page>(frame, name, place, hub);
  }
  static std::map<int, Entry>& all() {
    static std::map<int, Entry> pages;
    return pages;
  }
};
