#pragma once

#include <string_view>

#include "engine/draw/Geometry.h"

// Where a window stands: on a ground in the colours of its place, below a head that looks out on it. Windows of one
// folder share a place. Its pictures are in data/pictures/places.xml: `place_head_`, `place_view_`, `place_guest_`s.
struct WndPlace {
  std::string_view name, ground;
  engine::Colour dye;
};
const WndPlace& placeOf(std::string_view window);
