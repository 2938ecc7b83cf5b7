#pragma once

#include "game/logic/ui/BaseWnd.h"

// A window that slides in from the left and out to the right, 200 ms each. From the start of its way out it takes no
// touch and lets none through.
class SlideWnd : public BaseWnd {
 public:
  void slideOut() { leave({&SlideWnd::hideWnd, this}); }
  void slideBack() { leave({&SlideWnd::popShowWnd, this}); }  // to the window that opened this one

 protected:
  void closeWnd() override { slideOut(); }
  void leave(Handler<> then);  // slides out; then hides it, or has that done
  void onShow() override;
  void onHide() override;

 private:
  void move(float from, float to, Handler<> end);
  Point rest_;  // where it stands when nothing slides
  int slide_ = 0;
  Ref<Control> cover_;
};
