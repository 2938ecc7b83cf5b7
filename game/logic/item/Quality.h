#pragma once

#include <iterator>

#include "engine/draw/Geometry.h"

inline constexpr int LEGEND_QUALITY = 103;  // and the one above it

// Items and pets have a quality of 1 to 5, from white to orange. That of gear may be 100 to 104, where orange comes
// before purple. 0 is unknown.
inline int gradeOf(int quality) {
  constexpr int GEAR = 100, GRADES[] = {1, 2, 3, 5, 4};
  if (quality >= GEAR && quality < GEAR + int(std::size(GRADES))) return GRADES[quality - GEAR];
  return quality >= 1 && quality <= 5 ? quality : 0;
}

// How a quality looks, with items and pets alike.
struct QualityLook {
  const char *frame, *colour;
};
inline const QualityLook& qualityLook(int quality) {
  static constexpr QualityLook LOOKS[] = {{"kuang_1", "white"}, {"kuang_1", "navajowhite"}, {"kuang_2", "lime"},
                                          {"kuang_3", "cyan"},  {"kuang_4", "magenta"},     {"kuang_5", "orange"}};
  return LOOKS[gradeOf(quality)];
}

inline engine::Colour qualityColour(int quality) { return engine::colourNamed(qualityLook(quality).colour); }
