#pragma once

#include "game/logic/scene/StateManager.h"
#include "game/logic/ui/BaseWnd.h"

// An hourglass over somebody who is still choosing. It goes when the fight begins or the map is back.
class HourGlassFrame : public BaseWnd {
 protected:
  void onLoad() override;

 private:
  void onStateActive(const StateEvent& state);
};

// Money or an item at somebody's feet. A tap takes it, and its bearer, off the screen.
class CharacterBottomFrame : public BaseWnd {
 public:
  void showFightAward(Handler<> taken, int item = 0);  // without an item: money

 protected:
  void onLoad() override;

 private:
  void onClickAward();
  Handler<> taken_;
};
