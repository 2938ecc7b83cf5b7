#pragma once

#include <vector>

#include "rules/Prize.h"

// A skill that a group of pets has together. Its first pet, the major one, may not stand in a lineup that uses it.
struct CombinedSkill {
  int Id = 0;
  std::vector<int> pets;
  int PetLimit = 0;  // the star that each pet needs
  int stage = 0;     // opens the skill once it is passed
  FIELDS(Id, pets, PetLimit, stage)
};

inline constexpr size_t mostCombined = 3;  // that a lineup brings

// One level of a combined skill, and the way to the next.
struct CombinedSkillLevel {
  int skillId = 0, level = 0;
  int levelUpSche = 0;  // the progress that the next level needs
  struct Update {
    int limitUse = 0;  // further uses in a battle
    FIELDS(limitUse)
  } updateValue;
  std::vector<Prize> itemList;
  FIELDS(skillId, level, levelUpSche, updateValue, itemList)

  std::vector<Prize> costs() const { return itemList; }
};

inline constexpr double goldPerMinu = 1.5;  // diamonds for a minute of waiting

// Only whole minutes cost, and a fraction of a diamond is a whole one.
constexpr int64_t costOfWaiting(int64_t seconds) {
  const double price = double(seconds / 60) * goldPerMinu;
  return int64_t(price) + (price > double(int64_t(price)) ? 1 : 0);
}

// Some pets have grown out of another: each counts as the first.
inline std::vector<int> variantsOf(int pet) {
  if (pet == 18011) return {18011, 18030, 18031, 18032, 18033};
  if (pet == 18006) return {18006, 18034, 18035, 18036, 18037};
  return {pet};
}
