#pragma once

#include "engine/gui/Gui.h"

namespace engine {

// The mouse wheel, or two fingers on a touchpad, which turn it by small parts of a notch.
class Wheel {
 public:
  void turn(Gui& gui, Point at, float notches);  // downwards; the innermost list or long text there moves

 private:
  Ref<Control> turned_;
  double when_ = 0;
  float to_ = 0;  // where the list glides, or what the text has yet to move
};

}  // namespace engine
