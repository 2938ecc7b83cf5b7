#include "game/logic/skill/CombinedSkillSystem.h"

#include "game/logic/role/Tables.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onUsed(const G2C_COMBINED_SKILLS& message) { CombinedSkillSystem::getInstance().receive(message); }
ON_SERVER_MESSAGE(G2C_COMBINED_SKILLS, onUsed);

}  // namespace

CombinedSkillSystem::CombinedSkillSystem()
    : config_(rowsBy(&CombinedSkill::Id, configRows<CombinedSkill>("Skill/combined.csv"))) {}

void CombinedSkillSystem::applyUsedSkillList(BattleQueueType queue) {
  Send<C2G_ROLE_CHECK_COMBINED_SKILL>({.queueType = queue});
}

const std::vector<int32_t>& CombinedSkillSystem::getSkillUsed(BattleQueueType queue) const {
  static const std::vector<int32_t> NONE;
  const auto* found = valueAt(used_, queue);
  return found ? *found : NONE;
}

int CombinedSkillSystem::getSkillMajor(int skillId) const {
  const auto found = config_.find(skillId);
  return found == config_.end() || found->second.pets.empty() ? 0 : found->second.pets[0];
}

void CombinedSkillSystem::receive(const G2C_COMBINED_SKILLS& message) {
  used_[message.queueType] = message.used;
  FireEvent(SKILL_COMBINED_UPDATE, {.queueType = message.queueType});
}
