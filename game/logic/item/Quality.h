#pragma once

#include <algorithm>

#include "engine/draw/Geometry.h"

// How a quality looks, 1 to 5, with items and pets alike; 0 is unknown.
struct QualityLook {
  const char *frame, *colour;
};

inline const QualityLook& qualityLook(int quality) {
  static constexpr QualityLook LOOKS[] = {{"kuangKong_white", "white"},    {"kuangKong_white", "navajowhite"},
                                          {"kuangKong_green", "lime"},     {"kuangKong_blue", "cyan"},
                                          {"kuangKong_purple", "magenta"}, {"kuangKong_orange", "orange"}};
  return LOOKS[std::clamp(quality, 0, 5)];
}

inline engine::Colour qualityColour(int quality) { return engine::colourNamed(qualityLook(quality).colour); }
