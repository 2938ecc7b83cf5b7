#pragma once

// The companion spirit: its tables, and what client and realm work out alike.

#include <algorithm>
#include <cmath>
#include <string>

#include "launch/framework/Fields.h"
#include "rules/ObjectField.h"
#include "rules/SpecialItems.h"
#include "rules/Tables.h"

struct opFairyConfig {
  static constexpr int MaxLevel = 100, pearlMaxLevel = 20;
  static constexpr int ReformGold = 20;  // diamonds for a lock without a ribbon
};

enum opFairyState { unfollow = 1, follow = 2 };

// The attributes of a companion.
inline constexpr objectField FAIRY_FIELDS[] = {UNIT_FIELD_STRENGTH, UNIT_FIELD_INTELLECT, UNIT_FIELD_AGILITY,
                                               UNIT_FIELD_POWER};

inline constexpr int FAIRY_FOOD = 40125, FAIRY_TOP_FOOD = 40126, REFORM_ITEM = 40127, FREE_LOCK_ITEM = 40128,
                     PEARL_ONE_KEY_ITEM = 40397;

inline constexpr int FAIRY_MAIN_SLOTS = 5, FAIRY_SLOTS = 10, FAIRY_HOLES = 5, FAIRY_PEARLS = 4, MOST_REFORM_LOCKS = 3;

struct FairyConfig {
  int entryId = 0;
  std::string name;
  FIELDS(entryId, name)
};

struct FairyExpConfig {
  int level = 0, exp = 0, model = 0;
  double grow = 1;  // what a level is worth
  FIELDS(level, exp, model, grow)
};

struct FairySkillConfig {
  int skillId = 0;
  bool first = false;  // the first level of its skill
  int limit = 0;       // the level of the companion that it needs
  std::string name, info, icon;
  int level = 1;
  int attribute = 0, value = 0;  // what every pet of the lineup gains
  FIELDS(skillId, first, limit, name, info, icon, level, attribute, value)
};

struct FairySkillLvUpConfig {
  int skillId = 0, item = 0, count = 0;
  std::vector<int> levels;  // the skill at each
  FIELDS(skillId, item, count, levels)
};

struct FairySkillHoleConfig {
  int holes = 0, item = 0, count = 0;
  FIELDS(holes, item, count)
};

struct FairyLockConfig {
  int locked = 0, item = 0, count = 0;
  FIELDS(locked, item, count)
};

struct FairySlotConfig {
  int slot = 0, pearlLevel = 0, fairyLevel = 0, item = 0;
  FIELDS(slot, pearlLevel, fairyLevel, item)

  bool isOpen(int lowestPearl, int level, bool held) const {
    if (item) return held;
    return (pearlLevel || fairyLevel) && lowestPearl >= pearlLevel && level >= fairyLevel;
  }
};

struct FairyReformConfig {
  int entryId = 0, field = 0;
  std::vector<std::vector<double>> ratios;  // chance, ratio
  FIELDS(entryId, field, ratios)

  double best() const {
    double best = 0;
    for (const auto& entry : ratios) best = std::max(best, entry.at(1));
    return best > 0 ? best : 1;
  }
};

struct FairyPearlConfig {
  int pearl = 0, level = 0;
  double rateOfRise = 0;
  int needValue = 100, item = 0, count = 0;
  std::vector<std::vector<int>> attriLib;  // of level 0: the sets of words that a pearl can bear
  int recastItem = 0, recastCount = 0;     // of level 0: the price of other words
  FIELDS(pearl, level, rateOfRise, needValue, item, count, attriLib, recastItem, recastCount)
};

struct FairyPearlWordConfig {
  int index = 0;
  std::string word;
  double base = 1;
  std::vector<std::vector<double>> range;  // of rolled values: from, to
  FIELDS(index, word, base, range)

  double best() const { return range.empty() ? 0 : range.back().at(1); }
  int gradeOf(double rolled) const {  // 1 to 6
    int grade = 1;
    while (size_t(grade) < range.size() && rolled > range[size_t(grade - 1)].at(1)) ++grade;
    return grade;
  }
};

struct FairyTables {
  std::map<int, FairyConfig> kinds;
  std::map<int, FairyExpConfig> levels;
  std::map<int, FairySkillConfig> skills;
  std::map<int, FairySkillLvUpConfig> skillLevels;  // by the first level's skill
  std::map<int, FairySkillHoleConfig> holes;        // by how many are open
  std::map<int, FairyLockConfig> locks;             // by how many are locked at once
  std::map<int, FairySlotConfig> slots;             // the further ones, from 6 on
  std::map<int, std::map<int, FairyReformConfig>> reforms;
  std::map<int, std::map<int, FairyPearlConfig>> pearls;
  std::map<int, FairyPearlWordConfig> pearlWords;

  FairyTables();

  double grow(int level) const {
    const FairyExpConfig* row = valueAt(levels, level);
    return row ? row->grow : 1;
  }
  // What an attribute with that ratio is worth.
  int attribute(int level, int heroLevel, double ratio) const { return int(grow(level) * heroLevel * ratio); }
  double bestRatio(int entryId, int field) const {
    const FairyReformConfig* row = valueAt(reforms, entryId, field);
    return row ? row->best() : 1;
  }
  // What a word of a pearl at that level is worth.
  double pearlValue(int pearl, int level, int word, double rolled) const {
    const FairyPearlConfig* row = valueAt(pearls, pearl, level);
    const FairyPearlWordConfig* of = valueAt(pearlWords, word);
    return row && of ? rolled * (row->rateOfRise + 1) * of->base : 0;
  }
};
