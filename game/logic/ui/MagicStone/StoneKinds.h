#pragma once

#include "rules/MagicStone.h"

// How the four kinds of magic stones and their rooms look and are called.
struct StoneKind {
  const char *colourKey, *roomKey, *wordKey, *image, *colour;
};
inline constexpr StoneKind STONE_KINDS[] = {
    {"GEN_TIPS3", "MAGIC_ROOM_LEVEL_1", "A_COMMON_STONE", "MDS_lv", "lime"},
    {"GEN_TIPS4", "MAGIC_ROOM_LEVEL_2", "A_GOOD_STONE", "MDS_lan", "cyan"},
    {"GEN_TIPS5", "MAGIC_ROOM_LEVEL_3", "A_BETTER_STONE", "MDS_zi", "magenta"},
    {"GEN_TIPS6", "MAGIC_ROOM_LEVEL_4", "A_BEST_STONE", "MDS_jin", "orange"},
};
inline const StoneKind& stoneKind(int room) { return STONE_KINDS[room - FIRST_MAGIC_STONE]; }

// A room has a new grade from every fifth level on: 1 to 4, and 0 before the first level.
inline int gradeOfRoom(int level) {
  return level < 1 || level > opMagicStoneConfig::MaxLevel ? 0 : level > 15 ? 4 : (level + 4) / 5;
}
