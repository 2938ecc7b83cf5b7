#pragma once

#include <algorithm>
#include <cstdint>

// The experience that a level needs.
inline constexpr int TOP_LEVEL = 100;
// The first weeks fly by. Later a level takes days, and heroes grow by all that has opened until then.
constexpr int32_t heroExpOf(int level) {
  constexpr int EASY = 45, STEEP = 20;
  level = std::min(level, TOP_LEVEL);  // a newer server may know higher ones
  const int late = std::max(0, level - EASY);
  return 30 + 15 * level + STEEP * late * late;
}
constexpr int32_t petExpOf(int level, int quality) { return 24 + level * (9 + quality); }

// What it can still learn below its hero, above whom it never rises.
constexpr int64_t petExpLeft(int level, int quality, int experience, int heroLevel) {
  int64_t left = petExpOf(level, quality) - experience;
  while (level < std::min(heroLevel, TOP_LEVEL)) left += petExpOf(++level, quality);
  return left;
}

inline constexpr int FORCE_OF_A_LEVEL = 40;  // what a pet gains with each
constexpr int petForceOf(int level, int quality) { return level * FORCE_OF_A_LEVEL + quality * 350; }
// A wild one faces a whole lineup alone.
constexpr int wildForceOf(int heroLevel, int quality) { return 2 * petForceOf(heroLevel, quality); }
