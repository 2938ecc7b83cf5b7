#pragma once

#include "game/logic/ui/BaseCtrlWnd.h"

// What the pages of the social hub ask of it.
class SocialHub {
 public:
  virtual void playerHeroAction(int index = 1) = 0;  // the mascot stands in for an empty page and gives that tip
  virtual void hidePlayerWnd() = 0;
  virtual void refreshFrame() = 0;  // shows the chosen page anew

 protected:
  ~SocialHub() = default;
};

// A page of the social hub. The hub shows its chosen page anew whenever something has changed.
class SocialWindowBase : public BaseCtrlWnd {
 public:
  SocialWindowBase(Control& frame, const std::string& name, Rect place, SocialHub& hub)
      : BaseCtrlWnd(frame, name, place), parentWnd(hub) {}

  void showWindow() {
    if (!isVisible()) return showWnd();
    onShow();
    refresh();
  }
  void hideWindow() { hideWnd(); }

 protected:
  // Lists fill and empty while they are looked at.
  void standIn(bool isEmpty, int tip) { isEmpty ? parentWnd.playerHeroAction(tip) : parentWnd.hidePlayerWnd(); }
  SocialHub& parentWnd;
};

// A page registers itself for its tab: const SocialPage MAIL("youjian", &SocialPage::make<SocialYoujianWindow>). A tab
// without one tells that it is not open yet. Pages of the friends' tab stand behind "haoyou/".
struct SocialPage {
  using Make = Own<SocialWindowBase> (*)(Control& frame, const std::string& name, Rect place, SocialHub& hub);
  SocialPage(const std::string& tab, Make make) { all()[tab] = make; }

  template <class Page>
  static Own<SocialWindowBase> make(Control& frame, const std::string& name, Rect place, SocialHub& hub) {
    return engine::make<Page>(frame, name, place, hub);
  }
  static std::map<std::string, Make>& all();
};
