#pragma once

// The companion spirit: its tables, and what client and realm work out alike.

#include <algorithm>
#include <cmath>
#include <string>

#include "launch/framework/Fields.h"
#include "rules/Bonus.h"
#include "rules/ObjectField.h"
#include "rules/SlotPrice.h"
#include "rules/Tables.h"

struct opFairyConfig {
  static constexpr int MaxLevel = 100, pearlMaxLevel = 20;
  static constexpr int ReformGold = 20;  // diamonds for a lock without a ribbon
};

enum opFairyState : int { unfollow = 1, follow = 2 };

// The attributes of a companion.
inline constexpr objectField FAIRY_FIELDS[] = {UNIT_FIELD_STRENGTH, UNIT_FIELD_INTELLECT, UNIT_FIELD_AGILITY,
                                               UNIT_FIELD_POWER};

inline constexpr int FAIRY_FOOD = 40125, FAIRY_TOP_FOOD = 40126, REFORM_ITEM = 40127, FREE_LOCK_ITEM = 40128,
                     FAIRY_LORE = 40131, FAIRY_AWL = 40132, FAIRY_SEAL = 40133, PEARL_DUST = 40134,
                     PEARL_ONE_KEY_ITEM = 40397;

// A pearl can be washed until it is purple, or gold: from that grade of its value on it is good enough.
enum PearlTarget : int { PEARL_PURPLE = 1, PEARL_GOLD = 2 };
constexpr int gradeWanted(int target) { return target == PEARL_PURPLE ? 4 : 5; }

inline constexpr int FAIRY_MAIN_SLOTS = 5, FAIRY_SLOTS = 10, FAIRY_HOLES = 5, FAIRY_PEARLS = 4, MOST_REFORM_LOCKS = 3;

struct FairyConfig {
  int entryId = 0;
  std::string name;
  FIELDS(entryId, name)
};

struct FairyExpConfig {
  int level = 0, exp = 0, model = 0;
  FIELDS(level, exp, model)
};

struct FairyGrowConfig {
  int level = 0;
  double grow = 1;  // what it is worth
  FIELDS(level, grow)
};

struct FairySkillConfig {
  int skillId = 0;
  bool first = false;  // the first level of its skill
  int limit = 0;       // the level of the companion that it needs
  std::string name, info, icon;
  int level = 1;
  int attribute = 0, value = 0;  // what every pet of the lineup gains
  FIELDS(skillId, first, limit, name, info, icon, level, attribute, value)
  static constexpr int PLACES[] = {0, 2};
};

struct FairySkillLvUpConfig {
  int skillId = 0;
  Prize cost;
  std::vector<int> levels;  // the skill at each
  FIELDS(skillId, cost, levels)
  static constexpr int PLACES[] = {0, 2, 4};
};

struct FairySkillHoleConfig {
  int holes = 0;
  SlotPrice cost;
  FIELDS(holes, cost)
  static constexpr int PLACES[] = {0, 2};
};

struct FairyLockConfig {
  int locked = 0;
  Prize cost;
  FIELDS(locked, cost)
  static constexpr int PLACES[] = {0, 2};
};

struct FairySlotConfig {
  int slot = 0, pearlLevel = 0, fairyLevel = 0, item = 0;
  FIELDS(slot, pearlLevel, fairyLevel, item)

  bool isOpen(int lowestPearl, int level, bool held) const {
    if (item) return held;
    return (pearlLevel || fairyLevel) && lowestPearl >= pearlLevel && level >= fairyLevel;
  }
};

// The ratios that a reform can give an attribute.
struct FairyReform {
  int field = 0;
  std::vector<std::vector<double>> ratios;  // chance, ratio
  FIELDS(field, ratios)

  double best() const {
    double best = 0;
    for (const auto& entry : ratios) best = std::max(best, entry.at(1));
    return best > 0 ? best : 1;
  }
};

struct FairyReformConfig {
  int entryId = 0;
  std::vector<FairyReform> index;
  FIELDS(entryId, index)
};

struct PearlWords {
  std::vector<std::string> names;
  FIELDS(names)

  std::vector<int32_t> words() const {
    std::vector<int32_t> words;
    for (const std::string& name : names) words.push_back(abilityNameToIndex(name));
    return words;
  }
};
struct FairyPearlConfig {
  int pearl = 0, level = 0;
  double rateOfRise = 0;
  int needValue = 100;
  Prize itemList;                    // for the next level
  std::vector<PearlWords> attriLib;  // of level 0: the sets of words that a pearl can bear
  Prize recastItemList;              // of level 0: the price of other words
  FIELDS(pearl, level, rateOfRise, needValue, itemList, attriLib, recastItemList)
};

struct FairyPearlWordConfig {
  std::string word;
  double base = 1;
  std::vector<std::vector<double>> range;  // of rolled values: from, to
  FIELDS(word, base, range)

  double best() const {
    double best = 0;
    for (const auto& part : range) best = std::max(best, part.at(1));
    return best;
  }
  int gradeOf(double rolled) const {  // 1 to 6
    int grade = 1;
    while (size_t(grade) < range.size() && rolled > range[size_t(grade - 1)].at(1)) ++grade;
    return grade;
  }
};

struct FairyTables {
  std::map<int, FairyConfig> kinds;
  std::map<int, FairyExpConfig> levels;
  std::map<int, FairyGrowConfig> grows;
  std::map<int, FairySkillConfig> skills;
  std::map<int, FairySkillLvUpConfig> skillLevels;  // by the first level's skill
  std::map<int, FairySkillHoleConfig> holes;        // by how many are open
  std::map<int, FairyLockConfig> locks;             // by how many are locked at once
  std::map<int, FairySlotConfig> slots;             // the further ones, from 6 on
  std::map<int, std::map<int, FairyReform>> reforms;
  std::map<int, std::map<int, FairyPearlConfig>> pearls;
  std::map<int, FairyPearlWordConfig> pearlWords;  // by the value that they raise

  FairyTables();

  double grow(int level) const {
    const FairyGrowConfig* row = valueAt(grows, level);
    return row ? row->grow : 1;
  }
  // What an attribute with that ratio is worth.
  int attribute(int level, int heroLevel, double ratio) const { return int(grow(level) * heroLevel * ratio); }
  double bestRatio(int entryId, int field) const {
    const FairyReform* row = valueAt(reforms, entryId, field);
    return row ? row->best() : 1;
  }
  // What a word of a pearl at that level is worth.
  double pearlValue(int pearl, int level, int word, double rolled) const {
    const FairyPearlConfig* row = valueAt(pearls, pearl, level);
    const FairyPearlWordConfig* of = valueAt(pearlWords, word);
    return row && of ? rolled * (row->rateOfRise + 1) * of->base : 0;
  }
};
