#pragma once

#include "game/logic/role/Account.h"
#include "game/net/TeamSkill.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<G2C_TEAM_SKILL> SKILL_UPDATE{"SKILL_UPDATE"};  // the answer to a try to raise one
inline constexpr Event<NoArgs> TEAM_SKILLS_UPDATE{"TEAM_SKILLS_UPDATE"};

// The levels of the hero's team skills, in the order of their fields.
class TeamSkills : public OfAccount<TeamSkills> {
 public:
  const TeamSkillLevels& levels() const { return levels_; }
  void receive(const G2C_TEAM_SKILLS& message);

 private:
  TeamSkillLevels levels_{};
};
