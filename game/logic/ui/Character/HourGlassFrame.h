#pragma once

#include "game/logic/fight/FightShow.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/ui/BaseWnd.h"

// An hourglass over somebody who waits for a battle to begin.
class HourGlassFrame : public BaseWnd {
 protected:
  void onLoad() override;

 private:
  void onStateActive(const StateEvent& args);
  void onFight(const FightMoment& moment);
};
