#pragma once

#include "rules/Calendar.h"

// What the client and the realm agree on about the war of the camps.

// The two camps: the queen's, and the witch's.
enum CampWarSide { NVWANG = 1, MONV = 2 };
constexpr bool isCamp(int side) { return side == NVWANG || side == MONV; }

inline constexpr auto CAMP_WAR = "ZHENYING";             // its row of the calendar
inline constexpr int ZHENYING_SELLID = 21;               // what camp points buy
inline constexpr auto CAMP_INSPIRE = "zhenxingInspire";  // the hero's record of how far his pets are inspired

struct opCampWarConfig {
  static constexpr int levelLimit = 35;
  static constexpr int buffCountLimit = 5;  // from so many victories on, the hero's pets are tired
  static constexpr int inspireLimit = 10;
  static constexpr int inspireGold = 30, inspirePercent = 10;  // of each level
};

// A pet that the laws of the war keep out of it.
struct CampWarBarred {
  int entry = 0;
  FIELDS(entry)
};
