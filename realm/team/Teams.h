#pragma once

#include "realm/team/Team.h"

namespace realm {

struct Team {
  std::vector<int64_t> members;  // the captain first
  ConfigTeamStatus teamState = ConfigTeamStatus::None;
  std::vector<int64_t> ready;
  bool called = false;  // by the hero who leads it; other captains wait with all their people
  FIELDS(members, teamState, ready, called)

  bool isLedBy(int64_t id) const { return members.front() == id; }
  bool isReady(int64_t id) const { return contains(ready, id); }
};

// What the realm's own files on teams share.
std::vector<Team>& teamsOf(Realm& realm);
Team* teamOf(Realm& realm, int64_t hero);  // nothing: he is in none
Team* teamOf(Session& session);
const TeamActivity* teamActivity(ConfigTeamStatus state);                  // nothing: teams have no such plans
std::vector<TeamPet> teamLineup(Session& session, BattleQueueType queue);  // by place

bool livesHere(int64_t id);  // nobody plays him
// Who lives here is in one team at a time, and does not wait for players who have gone.
bool isTaken(Realm& realm, int64_t id);
void askForPlace(Session& session, Session& captain);
void changeTeam(Session& session);  // the hero's has become another one, and whoever was ready thinks again

}  // namespace realm
