#pragma once

#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/Actions.h"

// A window that slides in, from the left unless it says otherwise, and out to the right, 200 ms each. From the start of
// its way out it takes no touch and lets none through.
class SlideWnd : public BaseWnd {
 public:
  void slideOut() { leave({&SlideWnd::hideWnd, this}); }
  void slideBack() { leave({&SlideWnd::popShowWnd, this}); }  // to the window that opened this one

 protected:
  void closeWnd() override { slidesOut ? slideOut() : hideWnd(); }
  void leave(Handler<> then);  // slides out; then hides it, or has that done
  bool isLeaving() const { return bool(cover_); }
  void finishLeaving();  // before it is shown anew
  void onShow() override;
  void onHide() override;
  float comesFrom = -640;  // beside its place; 0: it is there at once
  bool slidesOut = true;

 private:
  void slide(Way way, Handler<> end = {});
  Own<MoveAlignAction> slide_;
  Ref<Control> cover_;
};
