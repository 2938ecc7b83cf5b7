// Teams that look for members: those of other players, and of residents.

#include "realm/people/Heroes.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "realm/team/Teams.h"

namespace realm {
namespace {

constexpr int64_t HERO = 0;  // the captain whom a player names to found a team

// Residents of about the hero's level, each day: captains, and behind some captains a first member.
std::vector<std::vector<Person>> teamsFor(Session& session, const TeamActivity& activity) {
  constexpr int TEAMS = 5, TRIES = 400, ABOUT = 6;
  const int level = session.part<Hero>().level;
  std::vector<std::vector<Person>> teams;
  std::mt19937 dice(uint32_t(session.realm.today() * 10 + int(activity.state)));
  for (int i = 0; i < TRIES && teams.size() < TEAMS; ++i) {
    Person person = stranger(anyNumberAround(level, dice));
    if (std::abs(person.level - level) > ABOUT || person.level < activity.lowest()) continue;
    const bool joins = !teams.empty() && teams.back().size() == 1 && dice() % 2;
    if (!joins) teams.emplace_back();
    teams.back().push_back(std::move(person));
  }
  return teams;
}

// The captain of a team that has room for the hero, if a player; nothing when that team has other plans.
Session* ledForOthers(Session& session, const Team& team, ConfigTeamStatus activity) {
  const bool looks = team.plan.teamState == activity && team.members.size() < TEAM_SIZE && !livesHere(team.captain());
  return looks && !contains(team.members, heroId(session)) ? sessionOf(session.realm, team.captain()) : nullptr;
}

// The team that a resident has formed as its captain with players; nothing while no player has come.
Team* formedBy(Realm& realm, int64_t captain) { return isTaken(realm, captain) ? teamOf(realm, captain) : nullptr; }
bool hasRoom(const Team& team, int64_t captain, ConfigTeamStatus activity) {
  return team.isLedBy(captain) && team.plan.teamState == activity && team.members.size() < TEAM_SIZE;
}

void sendTeams(Session& session, const TeamActivity& activity) {
  G2C_TEAM_ACTIVITY_LIST list{.activity = activity.state};
  for (const Team& team : teamsOf(session.realm))
    if (const Session* captain = ledForOthers(session, team, activity.state)) {
      const Person person = heroOf(session.realm, captain->name);
      list.teams.push_back({.captain = person.roleId,
                            .name = person.roleName,
                            .body = person.body,
                            .level = person.level,
                            .combateForce = person.combateForce,
                            .count = int32_t(team.members.size())});
    }
  for (const auto& team : teamsFor(session, activity)) {
    const Person& captain = team.front();
    const Team* formed = formedBy(session.realm, captain.roleId);
    if (formed && !hasRoom(*formed, captain.roleId, activity.state)) continue;
    list.teams.push_back({.captain = captain.roleId,
                          .name = captain.roleName,
                          .body = captain.body,
                          .level = captain.level,
                          .combateForce = captain.combateForce,
                          .count = int32_t(formed ? formed->members.size() : team.size())});
  }
  session.send(list);
}

const Answer QUERY(+[](Session& session, const C2G_TEAM_ACTIVITY_QUERY& message) {
  if (const TeamActivity* activity = teamActivity(message.activity)) sendTeams(session, *activity);
});

// The team is full or gone; the player who has asked for a place sees which teams there are now.
void tellTooLate(Session& session, const TeamActivity& activity) {
  session.result(RESULT_TEAM_ELSEWHERE);
  sendTeams(session, activity);
}

// Residents take everybody, a captain who plays is asked.
const Answer JOIN(+[](Session& session, const C2G_TEAM_JOIN& message) {
  const TeamActivity* activity = teamActivity(message.activity);
  if (teamOf(session) || !activity) return;
  if (fightsAlone(session)) return session.result(RESULT_WAR_ELSEWHERE);
  if (const Team* team = teamOf(session.realm, message.captain); team && !livesHere(message.captain)) {
    Session* captain = ledForOthers(session, *team, message.activity);
    return captain ? askForPlace(session, *captain) : tellTooLate(session, *activity);
  }
  Team joined{.members = {heroId(session)}, .plan = {.teamState = message.activity}};
  if (message.captain == HERO) {
    teamsOf(session.realm).push_back(std::move(joined));
    return changeTeam(session);
  }
  for (const auto& team : teamsFor(session, *activity)) {
    if (team.front().roleId != message.captain) continue;
    if (Team* formed = formedBy(session.realm, message.captain)) {
      if (!hasRoom(*formed, message.captain, message.activity)) return tellTooLate(session, *activity);
      formed->members.push_back(heroId(session));
    } else {
      for (const Person& member : team) {
        if (isTaken(session.realm, member.roleId)) continue;
        takeOut(session.realm, member.roleId);
        joined.members.insert(joined.members.end() - 1, member.roleId);
      }
      teamsOf(session.realm).push_back(std::move(joined));
    }
    changeTeam(session);
    return session.result(RESULT_TEAM_JOINED_OTHERS, {team.front().roleName});
  }
  tellTooLate(session, *activity);
});

}  // namespace
}  // namespace realm
