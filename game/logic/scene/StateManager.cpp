/*
 * Keeps the current state, announces each change of it, and turns map cells into points on the
 * screen.
 */
#include "game/logic/scene/StateManager.h"

#include <utility>

#include "engine/stage/Stage.h"

void StateManager::changeState(state_type state) {
  if (state == state_) return;
  // Stored before either event fires, so that even handlers of STATE_DEACTIVE read the new state;
  // the old one is in the event.
  const state_type before = std::exchange(state_, state);
  if (before != NO_STATE) FireEvent(STATE_DEACTIVE, {.stateType = before});
  FireEvent(STATE_ACTIVE, {.stateType = state});
}

Point StateManager::cellToScreen(Point cell) const {
  return Engine::current().stage.toScreen({(cell.x + 0.5f) * CELL, (cell.y + 0.5f) * CELL});
}
