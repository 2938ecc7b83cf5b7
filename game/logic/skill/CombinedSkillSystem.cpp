/*
 * Answers questions about combined skills from two tables read at construction and from what the
 * server has told. Its messages fill used_ and strong_, and an event follows each, so that
 * listeners read the new state through the getters. inFight_ is separate: callers fill and clear
 * it. Lookups that return a pointer give null for what is unknown, so test it before use.
 */
#include "game/logic/skill/CombinedSkillSystem.h"

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

ON_SERVER_MESSAGE(G2C_COMBINED_SKILLS, passTo<CombinedSkillSystem>);

void onStrong(const G2C_ASSIST_SKILL_INFO& message) {
  CombinedSkillSystem::getInstance().updateSkillStrongInfo(message);
}
ON_SERVER_MESSAGE(G2C_ASSIST_SKILL_INFO, onStrong);

}  // namespace

// levels_ is keyed by skill first and by level second, the order in which level() looks it up.
CombinedSkillSystem::CombinedSkillSystem()
    : config_(tableRows<CombinedSkill>("Skill/CombinedSkillConfig.csv")),
      levels_(rowsBy(&CombinedSkillLevel::skillId, &CombinedSkillLevel::level,
                     tableRows<CombinedSkillLevel>("Skill/CombinedSkillUpgradeConfig.csv"))) {}

const CombinedSkill* CombinedSkillSystem::skill(int skillId) const {
  return findBy(config_, &CombinedSkill::Id, skillId);
}

// The first pet in the skill's list counts. If the hero owns a variant of it, that one's entry is
// returned, otherwise the entry from the table; a skill without pets gives 0, too.
int CombinedSkillSystem::getSkillMajor(int skillId) const {
  const CombinedSkill* found = skill(skillId);
  if (!found || found->pets.empty()) return 0;
  const PetRecord* owned = getPetInfoFromSystem(found->pets[0]);
  return owned ? owned->entry : found->pets[0];
}

const PetRecord* CombinedSkillSystem::getPetInfoFromSystem(int pet) {
  // The first owned variant wins, in the order of variantsOf().
  for (int variant : variantsOf(pet))
    if (const PetRecord* owned = PetSystem::getInstance().getPetInfoEntry(variant)) return owned;
  return nullptr;
}

void CombinedSkillSystem::applyUsedSkillList(BattleQueueType queue) {
  Send<C2G_ROLE_CHECK_COMBINED_SKILL>({.queueType = queue});
}

const std::vector<int32_t>& CombinedSkillSystem::getSkillUsed(BattleQueueType queue) const {
  // Static because a reference to it leaves the method. An empty list may also be the server's
  // answer; isKnown() tells the two apart.
  static const std::vector<int32_t> NONE;
  const auto* found = valueAt(used_, queue);
  return found ? *found : NONE;
}

void CombinedSkillSystem::receive(const G2C_COMBINED_SKILLS& message) {
  // Replaces the whole list of that queue, and does so before the event, whose handlers may read
  // it.
  used_[message.queueType] = message.used;
  FireEvent(SKILL_COMBINED_UPDATE, {.queueType = message.queueType});
}

void CombinedSkillSystem::setFightAssSkill(int skillId, int uses) {
  // A skill already listed keeps its place and changes just its count, and it stays in the list at
  // 0 uses.
  if (auto* there = findBy(inFight_, &std::pair<int, int>::first, skillId))
    there->second = uses;
  else
    inFight_.emplace_back(skillId, uses);
}

bool CombinedSkillSystem::checkSkillUnlock(const CombinedSkill& skill) {
  return CampaignSystem::getInstance().isCampaignPass(skill.stage);
}

std::string CombinedSkillSystem::getUnlockDes(const CombinedSkill& skill) {
  return Localize_cns("COMBINED_LOCKED", CampaignSystem::getInstance().getCampaignName(skill.stage));
}

std::optional<std::string> CombinedSkillSystem::petQualityCheck(const CombinedSkill& skill, const PetRecord& pet) {
  if (pet.star >= skill.PetLimit) return std::nullopt;
  return Localize_cns("COMBINED_STAR", PetSystem::getInstance().config(pet.entry)->Name, skill.PetLimit);
}

const CombinedSkillLevel* CombinedSkillSystem::level(int skillId, int level) const {
  return valueAt(levels_, skillId, level);
}

const G2C_ASSIST_SKILL_INFO* CombinedSkillSystem::getSkillStrongInfo(int skillId) const {
  return valueAt(strong_, skillId);
}

void CombinedSkillSystem::updateSkillStrongInfo(const G2C_ASSIST_SKILL_INFO& info) {
  strong_[info.skillId] = info;
  // The event does not say which skill changed, so listeners have to look theirs up again.
  FireEvent(SKILL_STRONG_UPDATE);
}
