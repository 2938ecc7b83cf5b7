#include "engine/stage/Stage.h"
#include "game/logic/fight/FightEvents.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/Actions.h"

namespace {

constexpr Size VIEW{440, 300};

// Two blades cross in the middle of the screen as a battle begins.
struct FightStartFrame final : BaseWnd {
  void init() override { RegisterEvent(COMBAT_FIGHT_ADD_ALIEN, &FightStartFrame::onReplay, this); }
  void onReplay() { showWnd(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, VIEW.w, VIEW.h, 100, 300);
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setPassesTouches(true);
    CreateElem({
        figure("viewer", {0, 0, VIEW.w, VIEW.h}),
        label("word", "ht_40_lc_stroke", {0, 110, VIEW.w, 80}).says("FIGHT_START", "ht_40_cc_stroke").colour("gold"),
    });
    pop = make<ZoomAction>(elem("word"), 150, 1.5f);
  }
  void onUnLoad() override { pop.reset(); }

  void onShow() override {
    BaseWnd::onShow();
    ActorViewer& viewer = elem<ActorViewer>("viewer");
    for (const int direction : {2, 6}) {
      Actor& blade = viewer.flash("blade", {VIEW.w / 2 + (direction == 2 ? -40.f : 40.f), VIEW.h - 20});
      blade.scale = 2;
      blade.direction = direction;
      if (direction == 6) blade.onEnd = {&FightStartFrame::onEffectFinish, this};
    }
    elem("word").setScale(0.4f);
    pop->run();
  }
  void onHide() override {
    pop->stop();
    elem<ActorViewer>("viewer").clear();
    BaseWnd::onHide();
  }
  void onEffectFinish() { hideWnd(); }

  Own<ZoomAction> pop;
};

REGISTER_WND(FightStartFrame, {.init = true});

}  // namespace
