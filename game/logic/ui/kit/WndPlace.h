#pragma once

#include <string_view>

#include "engine/draw/Geometry.h"

// Where a window stands: on a ground in the colours of its place, below a head that looks out on it. Windows of one
// folder share a place. Each has a picture `place_head_` and those of its `place_guest_`s in data/pictures/places.xml.
struct WndPlace {
  std::string_view name, ground;
  engine::Colour dye;
};
const WndPlace& placeOf(std::string_view window);
