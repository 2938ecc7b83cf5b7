#include "game/logic/team/TeamSystem.h"

#include <algorithm>
#include <map>

#include "engine/core/Find.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/net/GameNetDispatcher.h"

namespace {

std::map<ConfigTeamStatus, RegisterTeamCall::Text>& calls() {
  static std::map<ConfigTeamStatus, RegisterTeamCall::Text> all;
  return all;
}

}  // namespace

RegisterTeamCall::RegisterTeamCall(ConfigTeamStatus activity, Text text) { calls()[activity] = text; }

std::string teamCallText(const G2C_TEAM_CALL& call) {
  const std::string key = "TEAM_CALL" + std::to_string(int(call.activity));
  if (!call.place.id) return Localize_info_cns(key) ? Localize_cns(key) : "";
  const RegisterTeamCall::Text* text = valueAt(calls(), call.activity);
  return text ? (*text)(call.place) : "";
}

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

bool TeamSystem::isThere() const {
  const TeamMember* hero = findBy(team_.members, &TeamMember::id, GetHeroProperty(HERO_ID));
  return hero && hero->word == TeamWord::THERE;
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
