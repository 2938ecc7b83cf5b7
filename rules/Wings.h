#pragma once

// The hero's wings. They grow with his level, by themselves. Once they are refined they make all his pets stronger.

#include <map>
#include <string>

#include "rules/Tables.h"

inline constexpr int WING_TOTEMS = 3, WING_SKILLS = 4, WING_SUPER_SKILLS = 6;
struct opWingTotemConfig {
  static constexpr int openLevel = 60;  // of the hero
};

struct WingValue {
  int32_t field = 0;  // objectField
  double value = 0;
  FIELDS(field, value)
};
struct WingRecord {
  int32_t level = 0, refinelv = 0;         // 0: there are none yet
  std::vector<int32_t> totems;             // their levels
  std::vector<int32_t> skillList;          // what they can do in a battle; 0 is an empty slot, here and below
  std::vector<int32_t> advancedSkillList;  // what they give at all times
  // What another server tells of them; ours leaves it to the level.
  std::vector<WingValue> baseProperty;
  int32_t currentModel = 0;
  FIELDS(level, refinelv, totems, skillList, advancedSkillList, baseProperty, currentModel)
};
WingRecord wingsAt(int heroLevel);

struct WingLevelConfig {
  int level = 0, heroLevel = 0, model = 0;
  int strength = 0, agility = 0, intellect = 0, power = 0;
  FIELDS(level, heroLevel, model, strength, agility, intellect, power)
};
// How a hero's wings look, and their attributes with what refining adds.
WingLevelConfig wingLook(const WingRecord& wings);

struct WingRefiningConfig {
  int refinelv = 0, heroLevel = 0, powerValue = 0;
  double rateOfRise = 0;  // of all attributes
  FIELDS(refinelv, heroLevel, powerValue, rateOfRise)
};
const WingRefiningConfig* wingRefining(int refinelv);  // nothing for 0

struct WingSuperSkill {
  int Id = 0, heroLevel = 0;
  std::string icon, Name, readme;
  int attribute = 0, value = 0;  // what every pet gains
  FIELDS(Id, heroLevel, icon, Name, readme, attribute, value)
};
const WingSuperSkill* wingSuperSkill(int id);

struct WingTotem {
  std::string name;
  int attribute = 0, value = 0;  // what every pet gains, for each level
  FIELDS(name, attribute, value)
};
const std::vector<WingTotem>& wingTotems();

std::map<int, double> giftsOfWings(
    const WingRecord& wings);  // by attribute: what every pet gains once they are refined
