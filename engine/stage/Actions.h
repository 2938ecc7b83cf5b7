#pragma once

#include <string_view>

#include "engine/draw/Geometry.h"

namespace engine {

// How a figure stands at a moment of an action: moved, turned around its feet, stretched, tinted. Distances are for a
// figure that looks to the right.
struct Pose {
  float shiftX = 0, shiftY = 0, degrees = 0, stretch = 1;
  Colour tint = {};
};

struct Action {
  std::string_view name;
  float seconds;
  std::string_view look;  // which picture of the figure shows it: "" is the calm one
  Pose (*pose)(float part);
};

// "idle", "run", "attack", "shoot", "cast", "hit", "fall" and "cheer"; "idle" for any other name.
const Action& actionNamed(std::string_view name);

}  // namespace engine
