#pragma once

#include <string>

#include "launch/framework/Fields.h"

// The special skill of the highest legend gear: its wearer fights with it. A new one waits until the player keeps or
// drops it.

struct SpecialSkill {
  int32_t kind = 0, value = 0;
  FIELDS(kind, value)
  bool isThere() const { return kind; }
};

struct PieceSkill {
  int64_t itemId = 0;
  SpecialSkill skillEffect, tempSkillEffect;
  FIELDS(itemId, skillEffect, tempSkillEffect)
};

// What a kind does, and how strongly.
struct SkillKind {
  int kind = 0, attribute = 0, min = 0, max = 0;
  std::string name;
  FIELDS(kind, attribute, min, max, name)

  // 1 to 3.
  int gradeOf(int value) const { return value * 3 >= max * 2 + min ? 3 : value * 3 >= max + min * 2 ? 2 : 1; }
};
inline constexpr const char* SKILL_KINDS = "Equip/skills.csv";

inline constexpr int SKILL_LEVEL = 80;  // that a piece needs
