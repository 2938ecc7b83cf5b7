#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "game/logic/skill/CombinedSkillConfig.h"
#include "game/net/CombinedSkill.h"
#include "game/net/Pet.h"
#include "launch/framework/EventManager.h"

struct LineupSkills {
  BattleQueueType queueType = BattleQueueType::Campaign;
};
inline constexpr Event<LineupSkills> SKILL_COMBINED_UPDATE{"SKILL_COMBINED_UPDATE"};
inline constexpr Event<NoArgs> SKILL_STRONG_UPDATE{"SKILL_STRONG_UPDATE"};

// The combined skills, which of them each lineup uses, and how strong the one last asked about is.
class CombinedSkillSystem : public Singleton<CombinedSkillSystem> {
 public:
  CombinedSkillSystem();
  const std::vector<CombinedSkill>& getAllSkillConfig() const { return config_; }  // in the order of the list
  const CombinedSkill* skill(int skillId) const;
  int getSkillMajor(int skillId) const;  // 0 for an unknown skill

  void applyUsedSkillList(BattleQueueType queue);  // asks the server; SKILL_COMBINED_UPDATE follows
  const std::vector<int32_t>& getSkillUsed(BattleQueueType queue) const;
  void receive(const G2C_COMBINED_SKILLS& message);

  // Why a skill, or a pet for it, cannot be used; nothing when it can.
  std::optional<std::string> checkSkillUnlock(const CombinedSkill& skill) const;
  std::optional<std::string> petQualityCheck(const CombinedSkill& skill, const PetRecord& pet) const;

  const CombinedSkillLevel* level(int skillId, int level) const;  // nothing above the highest
  const std::optional<G2C_ASSIST_SKILL_INFO>& getSkillStrongInfo() const { return strong_; }
  void updateSkillStrongInfo(std::optional<G2C_ASSIST_SKILL_INFO> info);

 private:
  std::vector<CombinedSkill> config_;
  std::map<int, std::map<int, CombinedSkillLevel>> levels_;
  std::map<BattleQueueType, std::vector<int32_t>> used_;
  std::optional<G2C_ASSIST_SKILL_INFO> strong_;
};
