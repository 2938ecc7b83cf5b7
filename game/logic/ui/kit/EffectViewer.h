#pragma once

#include <string>

#include "engine/stage/Stage.h"

using namespace engine;

// An effect that goes on, as wide as its viewer, until that is cleared.
inline void playEffect(ActorViewer& viewer, int effect, std::string shows) {
  constexpr float SIZE = 128;
  Actor& light = viewer.add(effect, true);
  light.play(std::move(shows));
  light.scale = viewer.w() / SIZE;
}
