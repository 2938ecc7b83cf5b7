#pragma once

#include <cstdint>

// The experience that a level needs.
inline constexpr int TOP_LEVEL = 100;
constexpr int32_t heroExpOf(int level) { return 30 + 15 * level; }
constexpr int32_t petExpOf(int level, int quality) { return 24 + level * (9 + quality); }

inline constexpr int FORCE_OF_A_LEVEL = 40;  // what a pet gains with each
