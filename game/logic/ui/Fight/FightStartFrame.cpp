/*
 * Plays one effect as a battle begins and then takes itself away: the event shows the window,
 * showing it starts the effect, the effect's end hides the window, and hiding it clears the
 * viewer.
 */
#include "engine/stage/Stage.h"
#include "game/logic/fight/FightEvents.h"
#include "game/logic/ui/BaseWnd.h"

namespace {

constexpr Size VIEW{440, 300};

// What plays in the middle of the screen as a battle begins.
struct FightStartFrame final : BaseWnd {
  void init() override { RegisterEvent(COMBAT_FIGHT_ADD_ALIEN, &FightStartFrame::onReplay, this); }
  void onReplay() { showWnd(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, VIEW.w, VIEW.h, 100, 300);
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setPassesTouches(true);
    CreateElem({figure("viewer", {0, 0, VIEW.w, VIEW.h})});
  }

  void onShow() override {
    BaseWnd::onShow();
    // The effect is set at the middle of the viewer's lower edge, {220, 300}. Its end handler is
    // what closes the window here.
    elem<ActorViewer>("viewer").flash("FightStart", {VIEW.w / 2, VIEW.h}).onEnd = {&FightStartFrame::onEffectFinish,
                                                                                   this};
  }
  void onHide() override {
    elem<ActorViewer>("viewer").clear();
    BaseWnd::onHide();
  }
  void onEffectFinish() { hideWnd(); }
};

REGISTER_WND(FightStartFrame, {.init = true});

}  // namespace
