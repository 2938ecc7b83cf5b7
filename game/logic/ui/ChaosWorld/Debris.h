#pragma once

#include <string>

#include "rules/ChaosWorld.h"

// How the debris of the world of chaos looks; in a title bar with "02" behind the picture's name.
struct DebrisLook {
  int entry;
  const char *image, *colour;
};
inline constexpr DebrisLook DEBRIS_LOOKS[] = {
    {DEBRIS[0], "suiPian_lv", "lime"}, {DEBRIS[1], "suiPian_lan", "cyan"}, {DEBRIS[2], "suiPian_jin", "navajowhite"}};

inline const char* debrisImage(int entry) {
  for (const DebrisLook& look : DEBRIS_LOOKS)
    if (look.entry == entry) return look.image;
  return "";
}

std::string ownedDebris(int entry);  // how much the hero has, and how much he can carry
