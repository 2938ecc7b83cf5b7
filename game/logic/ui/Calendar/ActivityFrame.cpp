#include "game/logic/ui/Calendar/ActivityFrame.h"

#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UnfoldWnd.h"

namespace {

struct ActivityFrame final : UnfoldWnd {
  void showFrameWithTitle(const std::string& pane, BaseWnd* caller) {
    wndIndex = pane;
    if (isVisible()) return showAnew();
    caller ? caller->pushShowWnd(classname(), true) : showWnd();
  }
  bool hasSubject() const override { return PageEntry<ActivityPane>::find(wndIndex); }
  void closeWnd() override { popShowWnd(); }

  void onLoad() override {
    buildScreen("RICHANG_RICANGHUODONG", {.look = "Wnd/template12"});
    opensFrom = classname();
  }
  void onUnLoad() override { panes.drop(); }
  void onHide() override {
    panes.hide();
    UnfoldWnd::onHide();
  }

  void refresh() override {
    const auto& chosen = *PageEntry<ActivityPane>::find(wndIndex);
    elem("title").setTitle(Localize_cns(chosen.titleKey));
    panes.turnTo(wndIndex, [&] { return chosen.make(*mRootFrame, wndIndex, {20, 76, 600, 774}, *this); }).refreshWnd();
  }

  std::string wndIndex;  // the pane in view
  Pages<ActivityPane> panes;
};

REGISTER_WND(ActivityFrame);

}  // namespace

bool showActivityFrame(const std::string& pane, BaseWnd* caller) {
  if (!PageEntry<ActivityPane>::find(pane)) return false;
  windowOf<ActivityFrame>().showFrameWithTitle(pane, caller);
  return true;
}
