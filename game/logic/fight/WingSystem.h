/*
 * Gives static access to the wings' skills in battle: the left side's list comes from the record
 * of FightSystem, the rules from the client's battle tables, and names and icons from SkillSystem.
 */
#pragma once

#include <string>
#include <vector>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "rules/battle/Tables.h"

// The hero's wings, as far as they fight.
struct WingSystem {
  static const std::vector<int>& skills() { return FightSystem::getInstance().record().left.spirits; }
  static bool canWingFight() { return !skills().empty(); }
  static int getEnergy() { return WING_ENERGY; }  // the most that they hold
  static const SpiritSkill* SpiritSkillConfig(int skill) { return valueAt(GetBattleTables().spirits, skill); }
  static std::string getSkillIcon(int skill) { return SkillSystem::getInstance().getSkillIcon(skill); }
  static const std::string& getSkillName(int skill) { return SkillSystem::getInstance().getSkillName(skill); }
};
