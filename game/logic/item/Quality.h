#pragma once

#include "engine/draw/Geometry.h"
#include "rules/ItemQuality.h"

inline constexpr int LEGEND_QUALITY = 103;  // and the one above it

// How a quality looks, 1 to 5, with items and pets alike; 0 is unknown. Legend gear has two of its own.
struct QualityLook {
  const char *frame, *colour;
};

inline const QualityLook& qualityLook(int quality) {
  static constexpr QualityLook LOOKS[] = {{"kuangKong_white", "white"},    {"kuangKong_white", "navajowhite"},
                                          {"kuangKong_green", "lime"},     {"kuangKong_blue", "cyan"},
                                          {"kuangKong_purple", "magenta"}, {"kuangKong_orange", "orange"},
                                          {"kuangKong_red", "tomato"}};
  return LOOKS[colourOf(quality)];
}

inline engine::Colour qualityColour(int quality) { return engine::colourNamed(qualityLook(quality).colour); }
