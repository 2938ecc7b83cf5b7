#include "realm/teamSkill/TeamSkill.h"

#include "game/net/TeamSkill.h"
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

void sendLevels(Session& session) { session.send(G2C_TEAM_SKILLS{session.part<TeamSkills>().levels}); }
const Welcome GREET(&sendLevels);

}  // namespace

bool raiseTeamSkill(Session& session, int field) {
  if (field < PLAYER_FIELD_WEAPON_LEVEL || field > PLAYER_FIELD_BELT_LEVEL) return false;
  if (!mayUse(session, GuideFuncDefine::FIELD_FUNC_JUNBU)) return true;
  int32_t& level = session.part<TeamSkills>().levels[size_t(field - PLAYER_FIELD_WEAPON_LEVEL)];
  if (level < session.part<Hero>().level && pay(session, 0, teamSkillPrice(level))) ++level;
  sendLevels(session);
  session.send(G2C_TEAM_SKILL{field, level});
  return true;
}

void addTeamSkills(Session& session, GearValues& gear) {
  const auto& levels = session.part<TeamSkills>().levels;
  const auto of = [&](objectField field) { return levels[size_t(field - PLAYER_FIELD_WEAPON_LEVEL)]; };
  gear.attack += 2 * of(PLAYER_FIELD_WEAPON_LEVEL);
  gear.defence += teamSkillSteps(of(PLAYER_FIELD_CLOTH_LEVEL)) + teamSkillSteps(of(PLAYER_FIELD_CAP_LEVEL));
  gear.speed += of(PLAYER_FIELD_SHOES_LEVEL) / 10;
  gear.luck += of(PLAYER_FIELD_NECK_LEVEL) / 2 + of(PLAYER_FIELD_BELT_LEVEL) / 10;  // heavier and more frequent hits
}

}  // namespace realm
