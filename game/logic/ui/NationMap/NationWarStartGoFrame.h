#pragma once

#include <optional>

#include "engine/core/Handler.h"
#include "game/net/NationMap.h"

// An attack that the player prepares.
struct NationStart {
  WarPoint aim;
  std::optional<WarPoint> start = {};    // a stronghold; else it begins at the hero's city
  bool limitPlatform = false;            // it has to go at once
  engine::Handler<> fightCallback = {};  // in place of the lineup and the order: who goes is known
};
void showNationStartGo(NationStart start);  // has him choose how it goes, form its queue, and sends it
