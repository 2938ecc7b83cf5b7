/*
 * Keeps a level for each team skill, raises one for coins and adds what the levels are worth to
 * the hero's gear values. A skill's place in the list of levels is its field number less
 * PLAYER_FIELD_WEAPON_LEVEL, and both the gift and the raise count on that. The client gets all
 * levels as the hero is greeted, and again after a try to raise one.
 */
#include "realm/teamSkill/TeamSkill.h"

#include "game/net/TeamSkill.h"
#include "realm/aims/Deeds.h"
#include "realm/fight/Gifts.h"
#include "realm/item/Bag.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

struct TeamSkills {
  static constexpr auto NAME = "teamSkills";
  std::vector<int32_t> levels = std::vector<int32_t>(TEAM_SKILLS);
  FIELDS(levels)
};

void sendLevels(Session& session) {
  G2C_HERO_INFO hero;
  for (size_t i = 0; i < TEAM_SKILLS; ++i)
    hero.changed.push_back({TEAM_SKILL_PROPERTIES[i], std::to_string(session.part<TeamSkills>().levels[i])});
  session.send(hero);
}
const Welcome GREET(&sendLevels);

const Gift GIFT(+[](Session& session, int, GearValues& gear) {
  const auto worth = [&levels = session.part<TeamSkills>().levels](objectField skill) {
    return teamSkillWorth(skill, levels.at(size_t(skill - PLAYER_FIELD_WEAPON_LEVEL)));
  };
  gear.add(ATTACK, worth(PLAYER_FIELD_WEAPON_LEVEL));
  gear.add(DEFENCE, worth(PLAYER_FIELD_CLOTH_LEVEL) + worth(PLAYER_FIELD_CAP_LEVEL));
  gear.raise(SPEED, worth(PLAYER_FIELD_SHOES_LEVEL));
  gear.add(CRITICAL_DAMAGE, worth(PLAYER_FIELD_NECK_LEVEL));
  gear.add(CRITICAL_HITS, worth(PLAYER_FIELD_BELT_LEVEL));
});

}  // namespace

bool raiseTeamSkill(Session& session, int field) {
  if (field < PLAYER_FIELD_WEAPON_LEVEL || field > PLAYER_FIELD_BELT_LEVEL) return false;
  // True although nothing is raised: false is kept for a field that is no team skill.
  if (!mayUse(session, GuideFuncDefine::FIELD_FUNC_JUNBU)) return true;
  int32_t& level = session.part<TeamSkills>().levels[size_t(field - PLAYER_FIELD_WEAPON_LEVEL)];
  // The level is compared first, so a skill that has reached the hero's own level costs no coins.
  if (level < session.part<Hero>().level && pay(session, {.coins = teamSkillPrice(level)})) {
    ++level;
    tell(session, Deed::TeamSkill);
  }
  sendLevels(session);
  session.send(G2C_TEAM_SKILL{field, level});
  return true;
}

}  // namespace realm
