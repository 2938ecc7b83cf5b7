#include "game/logic/skill/SkillSystem.h"

#include "game/logic/role/Tables.h"

SkillSystem::SkillSystem() : skills_(rowsBy(&SkillTemplate::Id, configRows<SkillTemplate>("Skill/skills.csv"))) {}

const SkillTemplate& SkillSystem::skill(int skillId) const {
  static const SkillTemplate UNKNOWN;
  const SkillTemplate* found = valueAt(skills_, skillId);
  return found ? *found : UNKNOWN;
}
