#include "game/logic/role/TeamSkills.h"

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"

ON_SERVER_MESSAGE(G2C_TEAM_SKILL, announce<SKILL_UPDATE>);

namespace {

// Whoever has twice the coins for it keeps enough for his pets.
const Waits STEP("teamSkill", [] {
  const int64_t price = nextTeamSkillStep().price;
  return price && price <= GetHeroProperty(HERO_COINS) / 2 &&
         GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_JUNBU);
});

}  // namespace

TeamSkillStep nextTeamSkillStep() { return nextTeamSkillStep(teamSkillLevels(), GetHeroProperty(HERO_LEVEL)); }

TeamSkillLevels teamSkillLevels() {
  TeamSkillLevels levels{};
  for (size_t i = 0; i < levels.size(); ++i)
    levels[i] = int32_t(GetHeroPropertyInfo()[TEAM_SKILL_PROPERTIES[i]].whole());
  return levels;
}
