#pragma once

#include "engine/stage/Stage.h"

// The hero looks to the right, and whoever he meets to the left.
enum Facing : int { FACES_RIGHT = 2, FACES_LEFT = 6 };
constexpr int KEEPER_FIGURE = 4021, LAMP_EFFECT = 90157;

inline engine::Actor& showFigure(engine::ActorViewer& viewer, int art, Facing facing) {
  viewer.clear();
  engine::Actor& figure = viewer.add(art);
  figure.direction = facing;
  figure.scale = 1.8f;
  return figure;
}

inline void showLamp(engine::ActorViewer& viewer) {
  viewer.clear();
  engine::Actor& lamp = viewer.add(LAMP_EFFECT, true);
  lamp.play("lamp");
  lamp.scale = 1.6f;
}
