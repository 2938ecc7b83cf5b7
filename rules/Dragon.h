#pragma once

// The holy dragon: it hatches, grows from star to star, learns skills and wakes souls. All of it strengthens every pet
// of the lineup.

#include <map>
#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "launch/framework/Fields.h"
#include "rules/Bonus.h"
#include "rules/SlotPrice.h"

struct DragonSkill {
  int32_t slot = 0, skill = 0;  // both count from 1
  FIELDS(slot, skill)
};

struct DragonSoul {
  std::string soul;
  int32_t level = 0, exp = 0;
  FIELDS(soul, level, exp)
};

struct DragonRecord {
  int32_t hatchFlag = 0;             // 1: it hatches, or has hatched
  int32_t level = 0, starLevel = 0;  // level 0: still in its egg
  int32_t value = 0;                 // towards the next star
  int32_t evoloveFlag = 0;           // 1: it has just reached its level
  int64_t btime = 0;                 // when it hatches
  int32_t skillSlot = 0;             // opened ones besides the first
  std::vector<DragonSkill> skillList;
  FIELDS(hatchFlag, level, starLevel, value, evoloveFlag, btime, skillSlot, skillList)

  int skillIn(int slot) const;  // 0: none
};

struct opDragonConfig {
  static constexpr int hatchItemId = 40770, topLevel = 6, slots = 5;
  static constexpr int perItem = 10;  // growth
  static constexpr int64_t hatchTime = 4 * 3600;
};

struct DragonConfig {
  int level = 0, starLevel = 0, item = 0, mode = 0, valueLimit = 0;  // mode: its figure
  std::vector<Bonus> attributes;                                     // {attribute, value}, ...
  FIELDS(level, starLevel, item, mode, valueLimit, attributes)
  static constexpr int PLACES[] = {1, 2, 3, 4, 5, 8};
};

struct DragonSkillConfig {
  int Id = 0;  // its place in the table
  std::string name, icon;
  engine::Value unlock;  // the level and the star that the dragon needs
  std::string info;
  int attribute = 0, value = 0;
  FIELDS(Id, name, icon, unlock, info, attribute, value)
  static constexpr int PLACES[] = {0, 2, 3, 4, 6};

  int level() const { return int(unlock[0].whole()); }
  int star() const { return int(unlock[1].whole()); }
};

struct DragonSkillHoleConfig {
  int Id = 0;
  std::vector<SlotPrice> itemList;
  FIELDS(Id, itemList)
};

struct DragonSoulContentConfig {
  std::string soul, name, content;
  FIELDS(soul, name, content)
};
struct DragonPearl : DragonSoulContentConfig {
  std::string type;  // "life", "power" or "fate"
  int position = 0;  // among the five of its type
  bool isHide = false;
};

struct DragonSoulConfig {
  std::string soul;
  int level = 0, valueLimit = 0;
  bool isHide = false;
  std::vector<Bonus> content;
  FIELDS(soul, level, valueLimit, isHide, content)
};

struct DragonSoulResonateConfig {
  int level = 0, count = 0;
  std::vector<Bonus> property;
  std::string content;  // the same in words
  FIELDS(level, count, property, content)
};

struct DragonSoulCost {
  int item = 0, count = 0;
};

// All tables of the dragon, and what follows from them.
class DragonTables {
 public:
  static constexpr int SOULS = 5, FirstHideSoulLevelLimit = 3, SecondHideSoulLevelLimit = 6, levelLimit = 45;
  static const DragonTables& get();

  const DragonConfig* growth(int level, int star) const;
  const DragonPearl* soul(const std::string& name) const;
  const DragonPearl* soulAt(const std::string& type, int position) const;
  const DragonSoulConfig* soulLevel(const std::string& name, int level) const;
  static DragonSoulCost cost(const DragonPearl& soul, bool activate);

  // A hidden soul wakes once the three ordinary ones of its type have grown enough.
  bool mayWake(const DragonPearl& soul, const std::vector<DragonSoul>& souls) const;
  // The best step of resonance that is reached; nothing for none.
  const DragonSoulResonateConfig* resonance(const std::vector<DragonSoul>& souls) const;
  Bonuses soulValues(const std::vector<DragonSoul>& souls) const;                          // by attribute
  Bonuses values(const DragonRecord& dragon, const std::vector<DragonSoul>& souls) const;  // all together

  std::vector<DragonConfig> steps;
  std::vector<DragonSkillConfig> skills;
  std::map<int, DragonSkillHoleConfig> skillSlots;
  std::vector<DragonPearl> souls;
  std::vector<DragonSoulConfig> soulLevels;
  std::vector<DragonSoulResonateConfig> resonances;
};
