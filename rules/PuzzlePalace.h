#pragma once

#include <string>

#include "launch/framework/Fields.h"
#include "rules/Prize.h"

// The palace of riddles: doors lead up, down or nowhere, and whoever comes high wins.

inline constexpr int PALACE_TOP = 20, PALACE_DOORS = 3;
inline constexpr int PALACE_ENTRY_MINUTES = 21;  // nobody comes later than that
inline constexpr int PALACE_CLEAR_COST = 5;      // diamonds, for a rest that ends at once
inline constexpr int PALACE_SKILL_REST = 120;    // seconds

enum PalaceStage : int { PALACE_CLOSING = 0, PALACE_GATHERING = 1, PALACE_OPEN = 2 };

enum PalaceSkillKind : int {
  PALACE_GUST = 0,  // all others on this floor fall by one
  PALACE_ROPE = 1,  // up without a door
  PALACE_BREATH = 2,
  PALACE_CLOAK = 3,  // nothing takes the hero down
  PALACE_HASTE = 4,  // no rest behind doors
};

struct PalaceSkill {
  int Id = 0;  // 0: every hero's own; the others are found
  int kind = 0;
  std::string shortName, icon, name, tips;
  std::string buff;  // that it gives
  FIELDS(Id, kind, shortName, icon, name, tips, buff)
};

struct PalaceBuffConfig {
  std::string key, name, image;
  int seconds = 0;
  FIELDS(key, name, image, seconds)
};
inline constexpr const char *PALACE_CLOAK_BUFF = "rmpf", *PALACE_HASTE_BUFF = "rmjas";

struct PalacePrizeFloor {
  int floor = 0;
  std::vector<Prize> prize;
  FIELDS(floor, prize)
};
