/*
 * Shows the registered activity panes, one at a time, in one shared window. showActivityFrame
 * finds the pane by its name and, if it is offered, has the window keep that name in wndIndex;
 * hasSubject and refresh then look the pane up by it.
 */
#include "game/logic/ui/Calendar/ActivityFrame.h"

#include "game/logic/activity/ActivityState.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "launch/framework/Log.h"

namespace {

struct ActivityFrame final : UnfoldWnd {
  void showFrameWithTitle(const std::string& pane, BaseWnd* caller) {
    wndIndex = pane;
    // The name is stored before this, for the window redraws from it. A window in view just turns
    // to the other pane, and the caller is not pushed again.
    if (isVisible()) return showAnew();
    caller ? caller->pushShowWnd(classname(), true) : showWnd();
  }
  bool hasSubject() const override {
    if (PageEntry<ActivityPane>::find(wndIndex)) return true;
    Log::Warning("ActivityFrame.refreshFrame wndIndex is nil! %s", wndIndex.empty() ? "xx" : wndIndex);
    return false;
  }
  void closeWnd() override { popShowWnd(); }

  void onLoad() override {
    buildScreen("RICHANG_RICANGHUODONG", {.look = "Wnd/template12"});
    CreateElem({label("title_label", "ht_24_cc_stroke", {0, 62, 640, 34}).colour("gold")});
    opensFrom = classname();
  }
  void onUnLoad() override { panes.drop(); }
  void onHide() override {
    panes.hide();
    UnfoldWnd::onHide();
  }

  void forget() override { panes.forget(); }

  void refresh() override {
    // Taken without a check: wndIndex must name a registered pane, which hasSubject tests.
    const auto& chosen = *PageEntry<ActivityPane>::find(wndIndex);
    elem("title_label").setTitle(Localize_cns(chosen.titleKey));
    const std::string name = *chosen.panel ? chosen.panel : frameOf(wndIndex);
    const auto make = [&] { return chosen.make(*mRootFrame, name, {20, 98, 600, 774}, *this); };
    panes.turnTo(wndIndex, make).refreshWnd();
    elem("return").toFront();
    lookAtActivity(wndIndex);
  }
  // The controls of the pane "WarfareWindow" are found in "warfareWnd". Some panes have a name of their own.
  static std::string frameOf(std::string pane) {
    pane[0] = char(std::tolower(pane[0]));
    // Without "Window" in the name, rfind gives npos and substr keeps all of it.
    return pane.substr(0, pane.rfind("Window")) + "Wnd";
  }

  std::string wndIndex;  // the pane in view
  Pages<ActivityPane> panes;
};

REGISTER_WND(ActivityFrame);

}  // namespace

bool showActivityFrame(const std::string& pane, BaseWnd* caller) {
  const auto* entry = PageEntry<ActivityPane>::find(pane);
  if (!entry) return false;
  auto& frame = windowOf<ActivityFrame>();
  // A pane that is not offered gives just the tip, and still true, since it exists.
  entry->isOffered(frame) ? frame.showFrameWithTitle(pane, caller) : tip("STAY_ALREADY");
  return true;
}
