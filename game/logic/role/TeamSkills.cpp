/*
 * Reads the team skill levels from the hero's record and judges whether raising one is worth it.
 * The teamSkill wait puts that question for each skill in turn, and the server's answers go out as
 * SKILL_UPDATE.
 */
#include "game/logic/role/TeamSkills.h"

#include <algorithm>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"

ON_SERVER_MESSAGE(G2C_TEAM_SKILL, announce<SKILL_UPDATE>);

namespace {

const Waits SKILL("teamSkill", [] {
  bool any = false;
  for (size_t skill = 0; skill < TEAM_SKILLS; ++skill) any |= isWorthRaising(skill);
  return any && GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_JUNBU);
});

}  // namespace

// Team skills rise together, from one round level to the next. Whoever has twice the coins for it keeps enough for his
// pets.
bool isWorthRaising(size_t skill) {
  constexpr int ROUND = 10;
  const TeamSkillLevels levels = teamSkillLevels();
  const int most = int(std::clamp<int64_t>(GetHeroProperty(HERO_LEVEL), 0, TOP_LEVEL));
  // The lowest skill sets the goal: at 23 it is 30, at 30 it is 40, but never above the hero's
  // level.
  const int goal = std::min(most, (std::max(*std::ranges::min_element(levels), 0) / ROUND + 1) * ROUND);
  // The sum covers every skill up to the goal, not just the one asked about.
  int64_t price = 0;
  for (const int from : levels)
    for (int level = std::max(from, 0); level < goal; ++level) price += teamSkillPrice(level);
  return levels[skill] < goal && price <= GetHeroProperty(HERO_COINS) / 2;
}

TeamSkillLevels teamSkillLevels() {
  TeamSkillLevels levels{};
  for (size_t i = 0; i < levels.size(); ++i)
    levels[i] = int32_t(GetHeroPropertyInfo()[TEAM_SKILL_PROPERTIES[i]].whole());
  return levels;
}
