#include "game/logic/role/TeamSkills.h"

#include "game/net/GameNetDispatcher.h"

namespace {

void onLevels(const G2C_TEAM_SKILLS& message) { TeamSkills::getInstance().receive(message); }
ON_SERVER_MESSAGE(G2C_TEAM_SKILLS, onLevels);

void onRaised(const G2C_TEAM_SKILL& message) { FireEvent(SKILL_UPDATE, message); }
ON_SERVER_MESSAGE(G2C_TEAM_SKILL, onRaised);

}  // namespace

void TeamSkills::receive(const G2C_TEAM_SKILLS& message) {
  for (size_t i = 0; i < levels_.size() && i < message.levels.size(); ++i) levels_[i] = message.levels[i];
  FireEvent(TEAM_SKILLS_UPDATE);
}
