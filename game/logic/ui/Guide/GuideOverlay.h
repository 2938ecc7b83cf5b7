#pragma once

#include "game/logic/scene/StateManager.h"
#include "game/logic/ui/WngMrg.h"

// What the guide lays over the game. It comes back after a battle, and not after a story: the guide then looks anew.
class GuideOverlay : public BaseWnd {
 protected:
  static constexpr int GROUP = 10;  // the guide's modal windows let each other be touched

  void init() override { RegisterEvent(STATE_ACTIVE, &GuideOverlay::onState, this); }
  void appear(int group) {
    mRootFrame->setVisible(true);
    mRootFrame->setModal(group > 0, group);
  }
  void disappear() {
    mRootFrame->setVisible(false);
    mRootFrame->setModal(false);
  }

 private:
  void onState(const StateEvent& state) {
    if (state.stateType == LIVE_STORY_STATE) WngMrg::getInstance().removeShowStatck(*this);
  }
};

// Whether the player is asked something: everything waits for his answer.
inline bool isAsked() {
  const Control* question = Engine::current().gui.frame("ConfirmFrame");
  return question && question->isVisible();
}
