#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "game/logic/role/Account.h"
#include "game/net/CombinedSkill.h"
#include "game/net/Pet.h"
#include "launch/framework/EventManager.h"
#include "rules/CombinedSkillConfig.h"

struct LineupSkills {
  BattleQueueType queueType = BattleQueueType::Campaign;
};
inline constexpr Event<LineupSkills> SKILL_COMBINED_UPDATE{"SKILL_COMBINED_UPDATE"};
inline constexpr Event<NoArgs> SKILL_STRONG_UPDATE{"SKILL_STRONG_UPDATE"};

// The combined skills, which of them each lineup uses, and how strong they are.
class CombinedSkillSystem : public OfAccount<CombinedSkillSystem> {
 public:
  CombinedSkillSystem();
  const std::vector<CombinedSkill>& getAllSkillConfig() const { return config_; }  // in the order of the list
  const CombinedSkill* skill(int skillId) const;
  int getSkillMajor(int skillId) const;                   // as the hero has it; 0 for an unknown skill
  static const PetRecord* getPetInfoFromSystem(int pet);  // the hero's, or what has grown out of it

  void applyUsedSkillList(BattleQueueType queue);  // asks the server; SKILL_COMBINED_UPDATE follows
  const std::vector<int32_t>& getSkillUsed(BattleQueueType queue) const;
  bool isKnown(BattleQueueType queue) const { return used_.contains(queue); }  // which of them it uses
  void receive(const G2C_COMBINED_SKILLS& message);

  // The skills that the lineup brought into the battle, with the uses left.
  const std::vector<std::pair<int, int>>& getFightAssSkillList() const { return inFight_; }
  void setFightAssSkill(int skillId, int uses);
  void clearAssSkillList() { inFight_.clear(); }

  static bool checkSkillUnlock(const CombinedSkill& skill);
  static std::string getUnlockDes(const CombinedSkill& skill);  // what opens it
  // Why a pet is too weak for a skill; nothing when it is not.
  static std::optional<std::string> petQualityCheck(const CombinedSkill& skill, const PetRecord& pet);

  const CombinedSkillLevel* level(int skillId, int level) const;       // nothing above the highest
  const G2C_ASSIST_SKILL_INFO* getSkillStrongInfo(int skillId) const;  // nothing before the server has told
  void updateSkillStrongInfo(const G2C_ASSIST_SKILL_INFO& info);
  void dropSkillStrongInfo(int skillId) { strong_.erase(skillId); }  // it is asked for anew

 private:
  std::vector<CombinedSkill> config_;
  std::map<int, std::map<int, CombinedSkillLevel>> levels_;
  std::map<BattleQueueType, std::vector<int32_t>> used_;
  std::map<int, G2C_ASSIST_SKILL_INFO> strong_;
  std::vector<std::pair<int, int>> inFight_;
};
