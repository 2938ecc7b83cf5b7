#pragma once

#include "engine/draw/Geometry.h"
#include "game/logic/role/Account.h"
#include "launch/framework/EventManager.h"

// What the hero is in: the main map, a battle, a story.
enum state_type : int { NO_STATE, LIVE_BASE_STATE, COMBAT_BASE_STATE, LIVE_STORY_STATE, LIVE_ACTIVITY_BROKENHISTORY };

struct StateEvent {
  state_type stateType = NO_STATE;
};
inline constexpr Event<StateEvent> STATE_ACTIVE{"STATE_ACTIVE"}, STATE_DEACTIVE{"STATE_DEACTIVE"};

class StateManager : public OfAccount<StateManager> {
 public:
  static constexpr float CELL = 32;  // the side of a map cell

  state_type GetCurrentStateType() const { return state_; }
  void changeState(state_type state);

  Handler<> onStopHero;  // the map's: ends the hero's walk where he stands
  void stopHero() { onStopHero(); }
  Point cellToScreen(Point cell) const;

 private:
  state_type state_ = NO_STATE;
};
