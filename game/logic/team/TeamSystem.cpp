#include "game/logic/team/TeamSystem.h"

#include "game/net/GameNetDispatcher.h"

namespace {

void onTeam(const G2C_TEAM& message) { TeamSystem::getInstance().receive(message); }
ON_SERVER_MESSAGE(G2C_TEAM, onTeam);

}  // namespace

void TeamSystem::receive(const G2C_TEAM& team) {
  team_ = team;
  FireEvent(TEAM_UPDATE);
}
