#include "game/logic/role/TeamSkills.h"

#include "game/net/GameNetDispatcher.h"

ON_SERVER_MESSAGE(G2C_TEAM_SKILLS, passTo<TeamSkills>);
ON_SERVER_MESSAGE(G2C_TEAM_SKILL, announce<SKILL_UPDATE>);

void TeamSkills::receive(const G2C_TEAM_SKILLS& message) {
  for (size_t i = 0; i < levels_.size() && i < message.levels.size(); ++i) levels_[i] = message.levels[i];
  FireEvent(TEAM_SKILLS_UPDATE);
}
