#pragma once

#include "game/net/Team.h"
#include "realm/people/People.h"
#include "rules/BattleQueueType.h"
#include "rules/battle/Record.h"

namespace realm {

struct Stay;

std::vector<Person> matesOf(Session& session);     // who are in a team with the hero
std::vector<Person> comradesOf(Session& session);  // those who neither stay behind nor have gone: they fight beside him
bool isMate(Session& session, int64_t id);
// Whether somebody who lives here joins the hero's team, or marries him. Of the many strangers only members of his own
// legion do, and whoever is married to him: the best of the rankings would carry a beginner.
bool wouldJoin(Session& session, const Person& person);
bool leadsTeam(Session& session);              // the hero leads the one that he is in
Session* captainOf(Session& session);          // another player who leads it; nothing when nobody plays the captain
ConfigTeamStatus teamState(Session& session);  // what they are about to do
// Whether the hero may begin what he does now: alone he always may, and a captain when everybody is ready. Else he is
// told why not.
bool mayBegin(Session& session);
// The hero has begun, and so do the other players of his team who are ready. Each of them fights a battle of his own.
void takeAlong(Session& session);
// The hero, who leads a team, has set out. The others need not have gathered, and are asked to follow him.
void callAfter(Session& session, ConfigTeamStatus state);
// He has come away from there: nobody follows a captain any more, or waits for a member.
void comeAway(Session& session, const Stay& room);

// As musterHero does it. In a team each member brings the first pets of his lineup, all of them together six, and
// nobody has reserves or combined skills.
BattleRecord musterTeam(Session& session, opFightType type, BattleQueueType queue);
// The same for whoever stands at the record's left, and others who may be in no team with him.
void bringMates(Realm& realm, BattleRecord& record, const std::vector<int64_t>& mates, BattleQueueType queue);

// Where a team gathers before each fight: in the room, or out of it. Or nowhere, and each comes when he likes.
enum class Gathering { INSIDE, OUTSIDE, NOWHERE };

// Registers something that teams do together.
struct TeamActivity {
  ConfigTeamStatus state;
  const Stay* room;           // where they do it: whoever is held there is ready
  BattleQueueType queue;      // the lineup from which the hero's pets come
  int (*reached)(Session&);   // the floor or layer that waits for him
  void (*begin)(Session&);    // what the hero does behind a captain, as soon as he is ready
  const char* function = "";  // the feature that has to be open for him
  // The result that tells why he cannot come now; 0: he can. Then he stays behind, and nobody asks him or waits.
  int (*refusal)(Session&) = [](Session&) { return 0; };
  // Where a captain who is in that room leads his people, when being ready is not enough to follow him.
  TeamPlace (*place)(Session& captain) = [](Session&) { return TeamPlace(); };
  int (*lowest)() = [] { return 1; };  // the level from which others look for a team
  Gathering gathers = Gathering::INSIDE;
};
struct RegisterTeamActivity {
  explicit RegisterTeamActivity(TeamActivity activity);
};

}  // namespace realm
