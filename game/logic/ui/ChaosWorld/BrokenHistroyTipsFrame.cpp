// What has just happened in the world of chaos, in a line across the screen.

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/ChaosWorld/ChaosHud.h"

namespace {

constexpr int STAYS_MS = 3000;

struct BrokenHistroyTipsFrame final : ChaosHud {
  void init() override { RegisterEvent(ROBBER_TIPS, &BrokenHistroyTipsFrame::onTips, this); }
  void onTips() {
    if (!becomes(last, chaos().getTipsContent()) || last.empty()) return hideWnd();  // the player has read these news
    showAnew();
    if (isVisible()) rest.start(STAYS_MS, {[this](double) { hideWnd(); }, this});
  }
  void onRoom() {
    if (!hasSubject()) hideWnd();  // the hero has left that world
  }

  void onLoad() override {
    buildHud(
        {panel("strip", "liaoTianDi", {0, 310, 640, 40}).untouched(), richText("tip", {0, 312, 640, 36}).untouched()});
    mRootFrame->setPassesTouches(true);
    elem<RichDisplayer>("tip").setCentred(true, true);
    whileShown(ROBBER_FRAME_UPDATE, &BrokenHistroyTipsFrame::onRoom);
    bAutoReshow = false;  // after a battle it is no news any more
  }
  void refresh() override {
    AddRdContent(elem<RichDisplayer>("tip"), chaos().getTipsContent(),
                 {.defalut_font = "ht_20_lc_stroke_ublack", .default_color = "cyan"});
  }
  void onHide() override {
    rest.stop();
    ChaosHud::onHide();
  }

  std::string last;
  TimerOwner rest;
};

REGISTER_WND(BrokenHistroyTipsFrame, {.init = true});

}  // namespace
