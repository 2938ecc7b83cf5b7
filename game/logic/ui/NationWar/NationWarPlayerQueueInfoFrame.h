#pragma once

#include <optional>

#include "engine/core/Handler.h"
#include "game/net/NationWar.h"

// What the hero can do with a queue of his own, where there is something to do.
struct WarQueueActions {
  engine::Handler<> recall;       // it comes home
  engine::Handler<> add;          // he sends one, where he has none yet
  std::optional<WarPoint> point;  // where it stands: more soldiers can follow
};
void showNationWarQueue(const WarQueue& queue, WarQueueActions actions = {});
