#pragma once

#include <map>
#include <vector>

#include "game/net/CombinedSkill.h"
#include "launch/framework/EventManager.h"

struct LineupSkills {
  BattleQueueType queueType = BattleQueueType::Campaign;
};
inline constexpr Event<LineupSkills> SKILL_COMBINED_UPDATE{"SKILL_COMBINED_UPDATE"};

// A skill that a group of pets has together. Its first pet, the major one, may not stand in a lineup that uses it.
struct CombinedSkill {
  int Id = 0;
  std::vector<int> pets;
  FIELDS(Id, pets)
};

// The combined skills, and which of them each lineup uses.
class CombinedSkillSystem : public Singleton<CombinedSkillSystem> {
 public:
  CombinedSkillSystem();
  void applyUsedSkillList(BattleQueueType queue);  // asks the server; SKILL_COMBINED_UPDATE follows
  const std::vector<int32_t>& getSkillUsed(BattleQueueType queue) const;
  int getSkillMajor(int skillId) const;  // 0 for an unknown skill
  void receive(const G2C_COMBINED_SKILLS& message);

 private:
  std::map<int, CombinedSkill> config_;
  std::map<BattleQueueType, std::vector<int32_t>> used_;
};
