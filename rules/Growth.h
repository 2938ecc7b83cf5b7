#pragma once

#include <algorithm>
#include <cstdint>

// The experience that a level needs.
inline constexpr int TOP_LEVEL = 100;
// The first evening flies by. Later a level takes days, and heroes grow by all that has opened until then.
constexpr int lateLevels(int level) {
  constexpr int FIRST_EVENING = 25;
  return std::max(0, std::min(level, TOP_LEVEL) - FIRST_EVENING);  // a newer server may know higher ones
}
constexpr int32_t easyExpOf(int level) { return 30 + 15 * std::min(level, TOP_LEVEL); }
constexpr int32_t heroExpOf(int level) { return easyExpOf(level) + 9 * lateLevels(level) * lateLevels(level); }
constexpr int32_t petExpOf(int level, int quality) { return 24 + level * (9 + quality); }

// The experience that a pet can still take in. It never rises above its hero: at his level it fills its bar, and rises
// when he does. At the top level there is nothing to fill the bar for.
constexpr int64_t petExpLeft(int level, int quality, int experience, int heroLevel) {
  if (level >= TOP_LEVEL) return 0;
  int64_t left = petExpOf(level, quality) - experience;
  while (++level <= std::min(heroLevel, TOP_LEVEL - 1)) left += petExpOf(level, quality);
  return left;
}

inline constexpr int FORCE_OF_A_LEVEL = 40;  // what a pet gains with each
constexpr int petForceOf(int level, int quality) { return level * FORCE_OF_A_LEVEL + quality * 350; }
// What a fighter has gained by that level from stars, gear and all else that opens late.
constexpr int lateForceOf(int level) {
  const int late = lateLevels(level);
  return 70 * late + 13 * late * late / 4;
}
// How strong each enemy is who is met at that level. The tables of stages and layers tell a share of it.
constexpr int foeForceOf(int level) { return 250 + 48 * level + lateForceOf(level); }
// A wild pet faces a whole lineup alone. Its force grows with all that heroes gain, and so much the more the rarer it
// is.
constexpr int wildForceOf(int heroLevel, int quality) {
  return 2 * petForceOf(heroLevel, quality) + lateForceOf(heroLevel) * (10 + quality) / 5;
}
