#include "game/logic/role/TeamSkills.h"

#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"

ON_SERVER_MESSAGE(G2C_TEAM_SKILL, announce<SKILL_UPDATE>);

TeamSkillLevels teamSkillLevels() {
  TeamSkillLevels levels{};
  for (size_t i = 0; i < levels.size(); ++i)
    levels[i] = int32_t(GetHeroPropertyInfo()[TEAM_SKILL_PROPERTIES[i]].whole());
  return levels;
}
