#pragma once

#include "engine/draw/Geometry.h"
#include "rules/ItemQuality.h"

inline constexpr int LEGEND_QUALITY = 103;  // and the one above it

// How a quality looks, with items and pets alike.
struct QualityLook {
  const char *frame, *colour;
};
inline const QualityLook& qualityLook(int quality) {
  static constexpr QualityLook LOOKS[] = {{"kuang_1", "white"}, {"kuang_1", "navajowhite"}, {"kuang_2", "lime"},
                                          {"kuang_3", "cyan"},  {"kuang_4", "magenta"},     {"kuang_5", "orange"},
                                          {"kuang_6", "tomato"}};
  return LOOKS[colourOf(quality)];
}

inline engine::Colour qualityColour(int quality) { return engine::colourNamed(qualityLook(quality).colour); }
