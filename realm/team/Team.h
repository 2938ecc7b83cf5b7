#pragma once

#include "game/net/Team.h"
#include "realm/people/People.h"
#include "rules/BattleQueueType.h"
#include "rules/battle/Record.h"

namespace realm {

struct Stay;

std::vector<Person> matesOf(Session& session);     // who are in a team with the hero
std::vector<Person> comradesOf(Session& session);  // of them, who neither stays behind nor has gone: these fight
bool isMate(Session& session, int64_t id);
// Whether a resident joins the hero's team, or marries the hero. Of the many strangers only members of the hero's
// legion do, and the one whom the hero has married: the best of the rankings would carry a beginner.
bool wouldJoin(Session& session, const Person& person);
bool leadsTeam(Session& session);              // the hero is its captain
Session* captainOf(Session& session);          // if another player; else nothing
ConfigTeamStatus teamState(Session& session);  // what the team is about to do
// Whether the hero may begin a battle now: without a team always, as a captain when every member is ready. Else the
// hero is told why not.
bool mayBegin(Session& session);
// The captain has begun, and so do the members who are ready, if players. Each of them fights a battle of their own.
void takeAlong(Session& session);
// The captain has set out. The members need not have gathered, and are asked to follow.
void callAfter(Session& session, ConfigTeamStatus state);
// The hero has come away from that room: nobody follows such a captain any more, or waits for such a member.
void comeAway(Session& session, const Stay& room);

// Begins a record as musterHero does. In a team each member brings the first pets of a lineup, all members together
// six, and nobody has reserves or combined skills.
BattleRecord musterTeam(Session& session, opFightType type, BattleQueueType queue);
// The same for the hero at the record's left, with mates who may be in no team.
void bringMates(Realm& realm, BattleRecord& record, const std::vector<int64_t>& mates, BattleQueueType queue);

// Where a team gathers before each fight: in the room, or out of it. Or nowhere, and each member comes at any time.
enum class Gathering { INSIDE, OUTSIDE, NOWHERE };

// Registers something that teams do together.
struct TeamActivity {
  ConfigTeamStatus state;
  const Stay* room;           // where teams do it: who is held there is ready
  BattleQueueType queue;      // the lineup from which the hero's pets come
  int (*reached)(Session&);   // the floor or layer that waits for the hero
  void (*begin)(Session&);    // what a member does behind a captain, once ready
  const char* function = "";  // the feature that has to be open for a member
  // Why a member cannot come now, as the number of a result; 0: nothing is in the way. Who cannot come stays behind,
  // and is neither asked nor waited for.
  int (*refusal)(Session&) = [](Session&) { return 0; };
  // Where a captain who is in that room leads the members, when being ready is not enough to follow.
  TeamPlace (*place)(Session& captain) = [](Session&) { return TeamPlace(); };
  int (*lowest)() = [] { return 1; };  // the level from which residents look for a team
  Gathering gathers = Gathering::INSIDE;
};
struct RegisterTeamActivity {
  explicit RegisterTeamActivity(TeamActivity activity);
};

}  // namespace realm
