#pragma once

#include <cstdint>

// The temple of light: whoever holds a statue until its time has come may keep what is in it, unless somebody is
// stronger.
struct opLightTemple {
  static constexpr int map = 50344, level = 35;
  static constexpr int64_t lasts = 1800, wave = 300;          // seconds; new statues come with each wave
  static constexpr int64_t bigTakes = 240, smallTakes = 120;  // seconds to hold one
  static constexpr int64_t rest = 30;                         // for who was beaten
  static constexpr int mostPlayers = 50;
  static constexpr int blessing = 20;  // of a hundred, for each win
};
