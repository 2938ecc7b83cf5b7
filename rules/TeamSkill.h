#pragma once

// The hero's six team skills: each strengthens every pet of the lineup, a level at a time, up to the hero's own.

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>

#include "rules/Growth.h"
#include "rules/ObjectField.h"

inline constexpr size_t TEAM_SKILLS = 6;
using TeamSkillLevels = std::array<int32_t, TEAM_SKILLS>;  // in the order of the fields
inline constexpr const char* TEAM_SKILL_PROPERTIES[TEAM_SKILLS] = {"weapon_level", "cloth_level", "cap_level",
                                                                   "shoes_level",  "neck_level",  "mask_level"};

// Coins for the next level.
inline int64_t teamSkillPrice(int level) {
  constexpr int BEYOND_ALL = 250;  // more would be no number
  const int known = std::clamp(level, 0, BEYOND_ALL);
  return int64_t(std::ceil(30 * std::pow(1.05, known) * std::pow(1.1, known)));
}

// What armour and resistance gain grows faster with every ten levels.
constexpr int teamSkillSteps(int level) {
  return level < 20   ? level
         : level < 30 ? 19 + 2 * (level - 19)
         : level < 40 ? 39 + 3 * (level - 29)
         : level < 50 ? 69 + 4 * (level - 39)
                      : 109 + 5 * (level - 49);
}

// What a skill gives every pet: damage, armour and resistance in points; of its speed, of the chance and of the damage
// of critical hits a share.
constexpr double teamSkillWorth(int skill, int level) {
  switch (skill) {
    case PLAYER_FIELD_WEAPON_LEVEL: return 2 * level;
    case PLAYER_FIELD_CLOTH_LEVEL:
    case PLAYER_FIELD_CAP_LEVEL: return teamSkillSteps(level);
    case PLAYER_FIELD_NECK_LEVEL: return level / 100.0;
    default: return level / 1000.0;
  }
}
