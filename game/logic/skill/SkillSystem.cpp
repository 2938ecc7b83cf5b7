/*
 * Reads the skill table into a map by id and answers unknown ids with one shared default entry.
 */
#include "game/logic/skill/SkillSystem.h"

#include "rules/Tables.h"

SkillSystem::SkillSystem()
    : skills_(rowsBy(&SkillTemplate::Id, tableRows<SkillTemplate>("Skill/SkillInfoConfig.csv"))) {}

const SkillTemplate& SkillSystem::skill(int skillId) const {
  // Static, since getters hand out references to its texts.
  static const SkillTemplate UNKNOWN;
  const SkillTemplate* found = valueAt(skills_, skillId);
  return found ? *found : UNKNOWN;
}
