#pragma once

#include <map>

#include "rules/PetConfig.h"
#include "rules/Tables.h"
#include "rules/battle/SkillConfig.h"

// How a fighter's force becomes its values, each in per cent of what is usual.
struct BattleBuild {
  int Id = 0, health = 100, attack = 100, defence = 100, speed = 100, luck = 100;
  FIELDS(Id, health, attack, defence, speed, luck)
};

// What a formation does in battle. A gain is one of the attributes of gear: attack, defence, health, speed, luck.
enum FormationType { WEDGE = 1, JAWS, ARCH, STAIRS, HOOK, TWIN_LINES };
struct BattleFormation {
  int type = 0;
  std::vector<int> lead;  // places
  int leadGain = 1, restGain = 1;
  int beats = 0;
  FIELDS(type, lead, leadGain, restGain, beats)
};

// Everything that a battle looks up. Pets and monsters share one shape; their entries never meet.
struct BattleTables {
  std::map<int, SkillTemplate> skills;
  std::map<int, BuffTemplate> buffs;
  std::map<int, SpiritSkill> spirits;
  std::map<int, PetTemplate> kinds;
  std::map<int, BattleBuild> builds;
  std::map<int, BattleFormation> formations;

  BattleTables();
};
