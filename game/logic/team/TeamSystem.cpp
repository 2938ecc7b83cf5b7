#include "game/logic/team/TeamSystem.h"

#include <algorithm>

#include "engine/core/Find.h"
#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"

ON_SERVER_MESSAGE(G2C_TEAM, passTo<TeamSystem>);
ON_SERVER_MESSAGE(G2C_TEAM_COMBAT_QUEUE, passTo<TeamSystem>);
ON_SERVER_MESSAGE(G2C_TEAM_ACTIVITY_LIST, announce<TEAM_ACTIVITY_LIST>);

bool TeamSystem::isCaptain() const { return isHaveTeam() && team_.members.front().id == GetHeroProperty(HERO_ID); }

bool TeamSystem::follows(ConfigTeamStatus activity) const {
  return isHaveTeam() && !isCaptain() && team_.teamState == activity;
}

// He may have gone elsewhere since, or given it up, and the hero may be the captain by now.
bool TeamSystem::isCalled(ConfigTeamStatus activity) const {
  return follows(activity) && team_.members.front().isReady();
}

bool TeamSystem::getPlayerIsReady(int64_t id) const {
  const TeamMember* member = findBy(team_.members, &TeamMember::id, id);
  return member && member->isReady();
}

bool TeamSystem::isEverybodyReady() const {
  return isHaveTeam() && std::all_of(team_.members.begin() + 1, team_.members.end(),
                                     [](const TeamMember& member) { return member.word != TeamWord::None; });
}

void TeamSystem::receive(const G2C_TEAM& team) {
  const bool had = isHaveTeam();
  team_ = team;
  if (isHaveTeam() != had) FireEvent(had ? TEAM_DISBAND : TEAM_ADD);
  FireEvent(TEAM_INFO_UPDATE);
}

void TeamSystem::receive(const G2C_TEAM_COMBAT_QUEUE& lineup) {
  defence_ = lineup.defence;
  FireEvent(TEAM_INFO_UPDATE);
}
