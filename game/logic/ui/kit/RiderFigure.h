#pragma once

#include "engine/stage/Stage.h"

using namespace engine;

// Somebody with what carries him: a mount below him, wings behind him, or neither. Figures by their art; 0 is none.
class RiderFigure : public ActorViewer {
 public:
  using ActorViewer::ActorViewer;
  void show(int figure, int mount, int wings = 0);
};
