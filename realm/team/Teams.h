#pragma once

#include <map>
#include <set>

#include "realm/team/Team.h"

namespace realm {

// What a team is about to do. Each plan is a new one, so that no member is ready for what none has been asked.
struct TeamPlan {
  ConfigTeamStatus teamState = ConfigTeamStatus::None;  // none: there is no plan
  bool called = false;                                  // by a captain who plays; a resident waits for the hero
  std::map<int64_t, TeamWord> words = {};               // what the members have said: wordOf tells what that is worth
  int64_t spokenAt = 0;                   // when the last word was said; as all times here, by Realm::seconds
  std::map<int64_t, int64_t> asked = {};  // members who know of the plan, and since when
  std::set<int64_t> kept = {};            // members who could not come, and of whom the captain has heard
  std::map<int64_t, int> left = {};       // how often each was left behind, since coming along last

  void say(int64_t id, TeamWord word, int64_t now) {
    words[id] = word;
    spokenAt = now;
    asked.try_emplace(id, now);
  }
  bool isReady(int64_t id) const {
    const TeamWord* said = valueAt(words, id);
    return said && *said == TeamWord::READY;
  }
  // The team has become another one. Members who were ready think again; those who stay behind have decided.
  void thinkAgain() {
    std::erase_if(words, [](const auto& said) { return said.second != TeamWord::STAYS; });
    std::erase_if(asked, [this](const auto& player) { return !words.contains(player.first); });
  }
  bool takeBack(int64_t id) { return isReady(id) && words.erase(id); }  // that this member is ready, if that was said
};

struct Team {
  std::vector<int64_t> members;  // the captain first
  TeamPlan plan;
  FIELDS(members, plan.teamState, plan.called)

  int64_t captain() const { return members.front(); }
  bool isLedBy(int64_t id) const { return captain() == id; }
};

// What the realm's own files on teams share.
std::vector<Team>& teamsOf(Realm& realm);
Team* teamOf(Realm& realm, int64_t hero);  // nothing: the hero is in none
Team* teamOf(Session& session);
const TeamActivity* teamActivity(ConfigTeamStatus state);  // nothing: teams have no such plans
// How a member stands to the plan. The place where a member is tells more than any word.
TeamWord wordOf(Realm& realm, const Team& team, int64_t id);
std::vector<TeamPet> teamLineup(Session& session, BattleQueueType queue);  // by place

// A resident is in one team at a time, and does not wait long for players who have gone.
bool isTaken(Realm& realm, int64_t id);
void takeOut(Realm& realm, int64_t resident);  // of a team whose players have gone, for another one
void askForPlace(Session& session, Session& captain);
bool fightsAlone(Session& session);          // where nobody comes with a team, and so nobody finds one
void changeTeam(Session& session);           // somebody has come into the hero's team
void leaveTeam(Realm& realm, int64_t hero);  // its others are told
// Counts one more second for each member whose connection has gone. True: one was away for too long and is out. The
// team may have ended with that.
bool missesSomebody(Session& session, Team& team);
void endOldTeam(Session& session);                   // as the hero comes back to a team that has gone on meanwhile
void showTeam(Session& session);                     // to the hero, for whom it is another one now
TeamPlan planAfter(Realm& realm, const Team& team);  // what a team plans when its captain has gone

}  // namespace realm
