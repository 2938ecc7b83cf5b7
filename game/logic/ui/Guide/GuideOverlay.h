#pragma once

#include "game/logic/scene/StateManager.h"
#include "game/logic/ui/WngMrg.h"

// What the guide lays over the game. Battles and stories make it invisible, though it is still shown.
class GuideOverlay : public BaseWnd {
 protected:
  static constexpr int GROUP = 10;  // the guide's modal windows let each other be touched

  void makeWayForBattles() { whileShown(STATE_ACTIVE, &GuideOverlay::onState); }
  virtual void comeOut() = 0;
  virtual void makeWay() = 0;
  void appear(int group) {
    mRootFrame->setVisible(true);
    mRootFrame->setModal(group > 0, group);
  }
  void disappear() {
    mRootFrame->setVisible(false);
    mRootFrame->setModal(false);
  }

  void onShow() override { comeOut(); }
  void onHide() override { makeWay(); }

 private:
  void onState(const StateEvent& state) {
    if (state.stateType == COMBAT_BASE_STATE || state.stateType == LIVE_STORY_STATE) makeWay();
  }
};

// Whether the player is asked something: everything waits for his answer.
inline bool isAsked() {
  const Control* question = Engine::current().gui.frame("ConfirmFrame");
  return question && question->isVisible();
}
