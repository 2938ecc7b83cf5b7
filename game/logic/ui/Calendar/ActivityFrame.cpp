#include "game/logic/ui/Calendar/ActivityFrame.h"

#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

struct ActivityFrame final : SlideWnd {
  void showFrameWithTitle(const std::string& pane, BaseWnd* caller) {
    wndIndex = pane;
    finishLeaving();
    if (isVisible()) return refresh();
    caller ? caller->pushShowWnd(classname(), true) : showWnd();
  }
  bool hasSubject() const override { return ActivityPane::all().contains(wndIndex); }
  void closeWnd() override { slideBack(); }

  void onLoad() override { buildScreen("RICHANG_RICANGHUODONG", Layer::Top); }
  void onUnLoad() override { wndList.clear(); }
  void onHide() override {
    for (const auto& [name, pane] : wndList) pane->hideWnd();
    SlideWnd::onHide();
  }

  void refresh() override {
    const ActivityPane::Entry& chosen = ActivityPane::all().at(wndIndex);
    elem("title").setTitle(Localize_cns(chosen.titleKey));
    for (const auto& [name, pane] : wndList)
      if (name != wndIndex) pane->hideWnd();
    auto& pane = wndList[wndIndex];
    if (!pane) pane = chosen.make(*mRootFrame, wndIndex, {20, 76, 600, 774});
    pane->showWnd();
  }

  void updateWnd(const std::string& pane) {
    if (!isVisible() || pane != wndIndex) return;
    wndList[pane]->hideWnd();
    wndList[pane]->showWnd();
  }

  std::string wndIndex;  // the pane in view
  std::map<std::string, Own<BaseCtrlWnd>> wndList;
};

REGISTER_WND(ActivityFrame);

}  // namespace

std::map<std::string, ActivityPane::Entry>& ActivityPane::all() {
  static std::map<std::string, Entry> panes;
  return panes;
}

bool showActivityFrame(const std::string& pane, BaseWnd* caller) {
  if (!ActivityPane::all().contains(pane)) return false;
  windowOf<ActivityFrame>().showFrameWithTitle(pane, caller);
  return true;
}

void updateActivityPane(const std::string& pane) { windowOf<ActivityFrame>().updateWnd(pane); }
