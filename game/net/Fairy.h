#pragma once

// The companion spirit: 9201 on from the client, 9301 on from the server.

#include <algorithm>

#include "engine/core/Find.h"
#include "launch/framework/net/NetMessage.h"
#include "rules/battle/Muster.h"
#include "rules/fairy/FairyConfig.h"

struct FairyValue {
  int32_t field = 0;  // an objectField
  double value = 0;
  FIELDS(field, value)
};

struct FairyPearl {
  std::vector<int32_t> words;  // attribute indexes
  int32_t level = 0;           // 0: asleep
  double value = 0;            // rolled; all its words share it
  int32_t progress = 0;        // towards the next level
  FIELDS(words, level, value, progress)
};

struct FairyRecord {
  int64_t id = 0;
  int32_t entryId = 0;
  opFairyState state = follow;
  int32_t level = 1, xp = 0;
  std::vector<FairyValue> baseProperty;       // the attributes as they are
  std::vector<FairyValue> propertyGrowValue;  // their ratios
  std::vector<FairyValue> remakeProperty;     // the ratios that a reform has rolled; empty while none waits
  std::vector<int32_t> skillList;             // slots 1 to 10; 0 is empty
  std::vector<int32_t> skillHoldList;         // the slots that an item has opened
  std::vector<FairyPearl> pearlList;
  FIELDS(id, entryId, state, level, xp, baseProperty, propertyGrowValue, remakeProperty, skillList, skillHoldList,
         pearlList)

  static double valueOf(const std::vector<FairyValue>& values, int field, double otherwise) {
    const FairyValue* found = findBy(values, &FairyValue::field, field);
    return found ? found->value : otherwise;
  }
  double property(int field) const { return valueOf(baseProperty, field, 0); }
  std::map<int, double> gifts() const {  // what its attributes are worth to every pet while it comes along
    return giftsOfAttributes(property(UNIT_FIELD_STRENGTH), property(UNIT_FIELD_INTELLECT),
                             property(UNIT_FIELD_AGILITY), property(UNIT_FIELD_POWER));
  }
  double ratio(int field) const { return valueOf(propertyGrowValue, field, 1); }
  bool isPerfect(const FairyTables& tables) const {  // no reform would make it better
    return std::ranges::all_of(FAIRY_FIELDS,
                               [&](objectField field) { return ratio(field) >= tables.bestRatio(entryId, field); });
  }
  int32_t skillAt(int slot) const { return size_t(slot) <= skillList.size() ? skillList[size_t(slot - 1)] : 0; }
  int lowestPearl() const {  // 0 unless all are there
    int lowest = pearlList.size() < FAIRY_PEARLS ? 0 : 100;
    for (const FairyPearl& pearl : pearlList) lowest = std::min(lowest, int(pearl.level));
    return lowest;
  }
  bool isOpen(const FairySlotConfig& slot) const {
    return slot.isOpen(lowestPearl(), level, engine::contains(skillHoldList, slot.slot));
  }
};

struct FairyHole {
  int32_t hole = 0, skillId = 0;
  FIELDS(hole, skillId)
};
struct FairySkillLevel {
  int32_t skillId = 0, level = 1;  // of the first level's skill
  FIELDS(skillId, level)
};

// How far the skills of the hero's companions have come, and the holes that hold some of them.
struct FairySkills {
  int32_t holeCount = 1;
  std::vector<FairyHole> fairySkillList, lockSkillList;
  std::vector<FairySkillLevel> fairySkillLevel;
  FIELDS(holeCount, fairySkillList, lockSkillList, fairySkillLevel)

  static int32_t skillIn(const std::vector<FairyHole>& list, int hole) {
    const FairyHole* found = findBy(list, &FairyHole::hole, hole);
    return found ? found->skillId : 0;
  }
  // The skill that a first level's skill has become.
  int32_t grown(const FairyTables& tables, int32_t skillId) const {
    const FairySkillLevel* level = findBy(fairySkillLevel, &FairySkillLevel::skillId, skillId);
    const FairySkillLvUpConfig* row = level ? valueAt(tables.skillLevels, int(skillId)) : nullptr;
    return row && level->level >= 1 && size_t(level->level) <= row->levels.size()
               ? row->levels[size_t(level->level - 1)]
               : skillId;
  }
};

struct G2C_FAIRIES {
  std::vector<FairyRecord> fairies;
  FIELDS(fairies)
};
REGISTER_MESSAGE(G2C_FAIRIES, 9301);

// Asks for the companions anew: their attributes follow the hero's level.
EMPTY_MESSAGE(C2G_FAIRIES, 9201, OURS);

struct C2G_FAIRY_SET_STATE {
  opFairyState goalState = follow;
  int32_t fairyEntryId = 0;
  FIELDS(goalState, fairyEntryId)
};
REGISTER_MESSAGE(C2G_FAIRY_SET_STATE, 9202);

struct FairyFood {
  int64_t id = 0;
  int32_t count = 0;
  FIELDS(id, count)
};
struct C2G_FAIRY_DEVELOP {
  int32_t fairyEntryId = 0;
  std::vector<FairyFood> itemList;
  FIELDS(fairyEntryId, itemList)
};
REGISTER_MESSAGE(C2G_FAIRY_DEVELOP, 9203, STEP);

struct C2G_FAIRY_SET_SKILL {
  int32_t fairyEntryId = 0, pos = 0, skillId = 0;  // the first level's skill; 0 takes the slot's off
  FIELDS(fairyEntryId, pos, skillId)
};
REGISTER_MESSAGE(C2G_FAIRY_SET_SKILL, 9204);

// --- how skills grow

EMPTY_MESSAGE(C2G_FAIRY_SKILL_LEVEL_UP_DATA, 9205);

struct G2C_FAIRY_SKILL_LEVEL_UP_DATA {
  FairySkills skills;
  FIELDS(skills)
};
REGISTER_MESSAGE(G2C_FAIRY_SKILL_LEVEL_UP_DATA, 9302);

struct C2G_FAIRY_SKILL_LEVEL_UP {
  int32_t skillId = 0;
  FIELDS(skillId)
};
REGISTER_MESSAGE(C2G_FAIRY_SKILL_LEVEL_UP, 9206, ORDER);

struct G2C_FAIRY_SKILL_LEVEL_UP {
  int32_t result = 0;  // 1: it has worked
  FIELDS(result)
};
REGISTER_MESSAGE(G2C_FAIRY_SKILL_LEVEL_UP, 9303);

EMPTY_MESSAGE(C2G_FAIRY_PUNCH_HOLE, 9207, ORDER);

struct G2C_FAIRY_PUNCH_HOLE {
  int32_t result = 0;  // 1: it has worked
  FIELDS(result)
};
REGISTER_MESSAGE(G2C_FAIRY_PUNCH_HOLE, 9304);

struct C2G_FAIRY_SKILL_LOCK {
  std::vector<FairyHole> lockList;
  FIELDS(lockList)
};
REGISTER_MESSAGE(C2G_FAIRY_SKILL_LOCK, 9208, ORDER);

EMPTY_MESSAGE(C2G_FAIRY_SKILL_UNLOCK, 9209, ORDER);  // all of them

// --- another nature: the new ratios wait until the player takes or drops them

struct C2G_FAIRY_REFORM {
  int32_t fairyEntryId = 0;
  std::vector<int32_t> lockList;  // the attributes that stay as they are
  FIELDS(fairyEntryId, lockList)
};
REGISTER_MESSAGE(C2G_FAIRY_REFORM, 9210, ORDER);

struct C2G_FAIRY_REFORM_SURE {
  int32_t fairyEntryId = 0;
  FIELDS(fairyEntryId)
};
REGISTER_MESSAGE(C2G_FAIRY_REFORM_SURE, 9211, ORDER);

struct C2G_FAIRY_REFORM_CANCEL {
  int32_t fairyEntryId = 0;
  FIELDS(fairyEntryId)
};
REGISTER_MESSAGE(C2G_FAIRY_REFORM_CANCEL, 9212, ORDER);

// --- pearls, numbered from 1

struct C2G_FAIRY_PEARL_LEVEL {  // wakes a pearl, or brings it nearer to its next level
  int32_t index = 0;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_FAIRY_PEARL_LEVEL, 9213, STEP);

struct C2G_FAIRY_PEARL_RECAST {
  int32_t index = 0;
  int64_t holyWaterId = 0;  // 0: without
  FIELDS(index, holyWaterId)
};
REGISTER_MESSAGE(C2G_FAIRY_PEARL_RECAST, 9214, ORDER);

struct C2G_FAIRY_PEARL_RECAST_ONE_KEY {
  int32_t index = 0, targetType = 1;  // 1: purple, 2: gold
  FIELDS(index, targetType)
};
REGISTER_MESSAGE(C2G_FAIRY_PEARL_RECAST_ONE_KEY, 9215, ORDER);

struct C2G_FAIRY_PEARL_RECAST_CONFIRM {
  int32_t index = 0;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_FAIRY_PEARL_RECAST_CONFIRM, 9216, ORDER);

struct C2G_FAIRY_PEARL_RECAST_CANCEL {
  int32_t index = 0;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_FAIRY_PEARL_RECAST_CANCEL, 9217, ORDER | OURS);

// What a reroll has brought; until the player keeps or drops it there is no other one.
struct G2C_FAIRY_PEARL_RECAST {
  int32_t index = 0;  // 0: nothing waits
  std::vector<int32_t> words;
  double value = 0;
  FIELDS(index, words, value)
};
REGISTER_MESSAGE(G2C_FAIRY_PEARL_RECAST, 9305);
