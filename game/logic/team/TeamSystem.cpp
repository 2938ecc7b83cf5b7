#include "game/logic/team/TeamSystem.h"

#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onTeam(const G2C_TEAM& message) { TeamSystem::getInstance().receive(message); }
ON_SERVER_MESSAGE(G2C_TEAM, onTeam);

}  // namespace

bool TeamSystem::isCaptain() const { return isHaveTeam() && team_.members.front().id == GetHeroProperty(HERO_ID); }

void TeamSystem::receive(const G2C_TEAM& team) {
  const bool had = isHaveTeam();
  team_ = team;
  if (isHaveTeam() != had) FireEvent(had ? TEAM_DISBAND : TEAM_ADD);
  FireEvent(TEAM_INFO_UPDATE);
}
