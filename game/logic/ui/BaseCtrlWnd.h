#pragma once

#include "game/logic/ui/WndContent.h"

// A page inside a window: it is built at its first show, and comes and goes with a tab. Its window owns it.
class BaseCtrlWnd : public WndContent {
 public:
  BaseCtrlWnd(Control& frame, const std::string& name, Rect place);
  void loadWnd();
  void unLoadWnd();
  void showWnd();
  void hideWnd();
  void turnOver();           // another page takes its place, and what the player has chosen here goes
  using WndContent::forget;  // with its window, not when another tab is touched
  void refreshWnd() { isVisible() ? refresh() : showWnd(); }
  bool isVisible() const { return mVisible; }
  bool isSetAside() const;  // with its window

 protected:
  virtual void onLoad() {}
  virtual void onUnLoad() {}
  virtual void onShow() {}
  virtual void onHide() {}
  void destory() override;
  Control& content() const override { return *page_; }

 private:
  void drop();
  Ref<Control> page_;
  bool mbLoad = false, mVisible = false;
};
