#include "game/logic/skill/SkillSystem.h"

#include "game/logic/role/Tables.h"

SkillSystem::SkillSystem() : skills_(rowsBy(&SkillTemplate::Id, configRows<SkillTemplate>("Skill/skills.csv"))) {}

const SkillTemplate& SkillSystem::skill(int skillId) const {
  static const SkillTemplate UNKNOWN;
  const auto found = skills_.find(skillId);
  return found == skills_.end() ? UNKNOWN : found->second;
}
