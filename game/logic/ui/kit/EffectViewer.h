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

// A flash around that place of the viewer, for what has come or has grown. It is gone after a moment.
inline void flashLight(ActorViewer& viewer, Point middle, float wide) {
  constexpr float SIZE = 128;
  viewer.flash("arrival", {middle.x, middle.y + wide / 2}).scale = wide / SIZE;
}

// Colours a white picture.
inline void tint(Control& light, Colour colour) {
  Draw& draw = *light.draws().front();
  draw.colour = colour;
  draw.changed();
}
