#include "realm/team/Team.h"

#include "game/net/Map.h"
#include "game/net/Team.h"
#include "realm/map/Map.h"
#include "realm/people/Heroes.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int64_t HERO = 0;

struct Team {
  static constexpr auto NAME = "team";
  std::vector<int64_t> members;  // the captain first
  ConfigTeamStatus teamState = ConfigTeamStatus::None;
  FIELDS(members, teamState)

  bool heroLeads() const { return !members.empty() && members.front() == HERO; }
};

void sendTeam(Session& session) {
  const Team& team = session.part<Team>();
  const Hero& hero = session.part<Hero>();
  G2C_TEAM message{.members = {}, .teamState = team.teamState};
  for (int64_t id : team.members)
    if (id == HERO)
      message.members.push_back({heroId(session), hero.name, hero.level, hero.model});
    else if (const Person* person = valueAt(people(), id))
      message.members.push_back({id, person->roleName, person->level, person->body});
  session.send(message);
  const int status = team.members.empty() ? 0 : team.heroLeads() ? STATUS_TYPE_TEAM : STATUS_TYPE_TEAMMATE;
  session.send(G2C_HERO_INFO{{{"status", std::to_string(status)}}});
}

const Gated<C2G_TEAM_INVITE> GATE(GuideFuncDefine::FIELD_FUNC_TEAM);

const Answer INVITE(+[](Session& session, const C2G_TEAM_INVITE& message) {
  Team& team = session.part<Team>();
  const Person* person = valueAt(people(), message.id);
  if (!person) {  // the hero of another account has a team of his own
    if (const auto hero = personOf(session.realm, message.id)) session.result(RESULT_TEAM_REFUSED, {hero->roleName});
    return;
  }
  if (!team.members.empty() && !team.heroLeads()) return session.result(RESULT_TEAM_NOT_LEADER);
  const bool taken = person->leads ? !team.members.empty() : contains(team.members, message.id);
  if (!person->isOnline) return session.result(RESULT_TEAM_OFFLINE, {person->roleName});
  if (taken) return session.result(RESULT_TEAM_TAKEN, {person->roleName});
  if (team.members.size() >= TEAM_SIZE) return session.result(RESULT_TEAM_FULL);
  if (team.members.empty()) team.members = {HERO};
  team.members.insert(person->leads ? team.members.begin() : team.members.end(), message.id);
  sendTeam(session);
  sendPeople(session);
  session.result(RESULT_TEAM_JOINED, {person->roleName});
});

const Answer LEAVE(+[](Session& session, const C2G_TEAM_LEAVE&) {
  if (session.part<Team>().members.empty()) return;
  session.part<Team>() = {};
  sendTeam(session);
  sendPeople(session);
  session.result(RESULT_TEAM_LEFT);
});

const Answer STATUS(+[](Session& session, const C2G_TEAM_SET_STATUS& message) {
  Team& team = session.part<Team>();
  if (!team.heroLeads() || message.teamState < ConfigTeamStatus::None ||
      message.teamState > ConfigTeamStatus::ACTIVITY_4)
    return;
  team.teamState = message.teamState;
  sendTeam(session);
});

const Welcome GREET(&sendTeam);

}  // namespace

std::vector<const Person*> matesOf(Session& session) {
  std::vector<const Person*> mates;
  for (const int64_t id : session.part<Team>().members)
    if (const Person* person = valueAt(people(), id)) mates.push_back(person);
  return mates;
}

}  // namespace realm
