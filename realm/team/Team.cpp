// What a team does together: its captain plans, and its members follow. Members.cpp knows who is in it.

#include <algorithm>
#include <map>

#include "game/net/Map.h"
#include "realm/ByBeat.h"
#include "realm/Changed.h"
#include "realm/bonds/Marriages.h"
#include "realm/fight/Fight.h"
#include "realm/lineup/Lineups.h"
#include "realm/map/Map.h"
#include "realm/people/Heroes.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "realm/team/Teams.h"

namespace realm {
namespace {

// What a player has been told.
struct Told {
  explicit Told(Session&) {}
  std::string team, lineup;                      // as the client knows them
  std::map<ConfigTeamStatus, int64_t> hindered;  // when the player has heard last why the way there is shut
};

// What a member who fights beside the captain does afterwards.
struct Next {
  explicit Next(Session&) {}
  bool staysReady = false;
};

std::vector<TeamActivity>& activities() {
  static std::vector<TeamActivity> all;
  return all;
}
const TeamActivity* activityOf(const Team& team) { return teamActivity(team.plan.teamState); }

// A player who has paid for a stay is held there until the player leaves it.
bool isHeldElsewhere(Session& player, const TeamActivity& activity) {
  const Stay* stay = stayOf(player);
  return stay && stay->holds && stay != activity.room;
}
bool canCome(Session& player, const TeamActivity& activity) {
  return !isHeldElsewhere(player, activity) && isFuncOpen(player, activity.function) && !activity.refusal(player);
}
// The same, and the player is told why not.
bool mayCome(Session& player, const TeamActivity& activity) {
  if (!mayUse(player, activity.function)) return false;
  const int refusal = isHeldElsewhere(player, activity) ? RESULT_WAR_ELSEWHERE : activity.refusal(player);
  if (refusal) player.result(refusal);
  return !refusal;
}

// Whether the captain waits for the members before each fight. Elsewhere they come at any time, and fight from then on.
bool gathersAnew(const TeamActivity& activity) {
  return !activity.room->holds && activity.gathers != Gathering::NOWHERE;
}

// A member who is held there need not come any more, nor does one who has reached the captain.
bool isThere(Session& player, const TeamActivity& activity) {
  if (!isIn(player, *activity.room)) return false;
  Session* captain = captainOf(player);
  return activity.room->holds ||
         (activity.gathers == Gathering::NOWHERE && (!captain || activity.place(player) == activity.place(*captain)));
}

// --- telling

const ByBeat<G2C_TEAM, G2C_TEAM_COMBAT_QUEUE> TEAM;

// Sends the team when it is not as the client knows it: a member may have a new level, face or lineup.
void renewTeam(Session& session) {
  G2C_TEAM message;
  G2C_TEAM_COMBAT_QUEUE lineup;
  if (const Team* team = teamOf(session)) {
    const Hero& hero = session.part<Hero>();
    message.teamState = team->plan.teamState;
    for (const int64_t id : team->members) {
      const TeamWord word = wordOf(session.realm, *team, id);
      if (id == heroId(session))
        message.members.push_back({id, hero.name, hero.level, hero.model, word});
      else if (const auto person = personOf(session.realm, id))
        message.members.push_back({id, person->roleName, person->level, person->body, word});
    }
    if (const TeamActivity* activity = activityOf(*team)) {
      lendLineup(session, activity->queue);
      message.queue = activity->queue;
      message.skytowerFloor = activity->reached(session);
      lineup.defence = teamLineup(session, activity->queue);
    }
  }
  sendChanged(session, session.kept<Told>().lineup, lineup);  // the team may begin as soon as it is told of
  sendChanged(session, session.kept<Told>().team, message);
}
void sendTeam(Session& session) {
  session.kept<Told>().team.clear();
  session.kept<Told>().lineup.clear();
  renewTeam(session);
}

const HeroStatus IN_A_TEAM(+[](Session& session) {
  return int(!teamOf(session) ? 0 : leadsTeam(session) ? STATUS_TYPE_TEAM : STATUS_TYPE_TEAMMATE);
});

void greet(Session& session) {
  sendTeam(session);
  sendStatus(session);
}

// The other players of the hero's team.
std::vector<Session*> othersOf(Session& session) {
  std::vector<Session*> others;
  for (Session* player : session.realm.players)
    if (player != &session && isMate(session, heroId(*player))) others.push_back(player);
  return others;
}
void tellAll(Session& session) {
  sendTeam(session);
  for (Session* player : othersOf(session)) sendTeam(*player);
}

// --- the way there

// The captain has another plan. One who is alone waits for members to come, or has no team any more.
void plan(Session& session, TeamPlan next) {
  Team& team = *teamOf(session);
  team.plan = std::move(next);
  if (team.members.size() > 1 || team.plan.teamState != ConfigTeamStatus::None) return tellAll(session);
  leaveTeam(session.realm, heroId(session));
  showTeam(session);
}

const Answer STATUS(+[](Session& session, const C2G_TEAM_SET_STATUS& message) {
  const bool isKnown = teamActivity(message.teamState);
  if (!leadsTeam(session) || (message.teamState != ConfigTeamStatus::None && !isKnown)) return;
  teamState(session) == message.teamState ? tellAll(session) : plan(session, {.teamState = message.teamState});
});

void tellStays(Session& captain, TeamPlan& plan, Session& player) {
  if (plan.kept.insert(heroId(player)).second) captain.result(RESULT_TEAM_STAYS, {player.part<Hero>().name});
}

// Captain and member know of it once for each plan. But a captain who makes one plan after the other covers no screen.
void tellHindered(Session& captain, const TeamActivity& activity, Session& player) {
  constexpr int64_t A_MINUTE = 60;
  if (!teamOf(captain)->plan.kept.insert(heroId(player)).second) return;
  captain.result(RESULT_TEAM_CANNOT_COME, {player.part<Hero>().name});
  auto& hindered = player.kept<Told>().hindered;
  const int64_t now = captain.realm.seconds(), *heard = valueAt(hindered, activity.state);
  if (heard && now < *heard + A_MINUTE) return;
  hindered[activity.state] = now;
  player.result(RESULT_TEAM_WITHOUT_YOU, {captain.part<Hero>().name});
  mayCome(player, activity);
}

// Asks a member to come along, or to where the captain is by now.
void ask(Session& captain, const TeamActivity& activity, Session& player) {
  teamOf(captain)->plan.asked[heroId(player)] = captain.realm.seconds();
  // The client shows the question only while the captain waits. So news of the team must not wait for the beat.
  player.run("team", [&] { sendTeam(player); });
  player.send(G2C_TEAM_CALL{activity.state, isIn(captain, *activity.room) ? activity.place(captain) : TeamPlace()});
}

// The captain has called the members, or is there.
bool isUnderWay(Realm& realm, const Team& team) {
  const TeamWord word = wordOf(realm, team, team.captain());
  return team.plan.called || word == TeamWord::READY || word == TeamWord::THERE;
}

// A member who has won beside the captain is ready for the next battle there, too, until that member says otherwise.
void stayReady(Session& session, ConfigTeamStatus state) {
  Team* team = teamOf(session);
  if (!team || !captainOf(session) || team->plan.teamState != state || !isUnderWay(session.realm, *team)) return;
  if (!session.kept<Next>().staysReady || !hasWonLast(session) || !canCome(session, *activityOf(*team))) return;
  team->plan.say(heroId(session), TeamWord::READY, session.realm.seconds());
  tellAll(session);
}

// The member does what the captain does.
void follow(Session& captain, const TeamActivity& activity, Session& player) {
  activity.begin(player);
  if (!isIn(player, *activity.room)) return tellStays(captain, teamOf(captain)->plan, player);
  if (!gathersAnew(activity) || !isFighting(player)) return;
  player.kept<Next>().staysReady = true;
  afterFight(player).push_back([state = activity.state](Session& session) { stayReady(session, state); });
}

// Asks each member to come, and once more when the captain insists. Whoever cannot come yet is asked later.
void gather(Session& captain, bool insists = false) {
  constexpr int64_t A_MOMENT = 5;  // seconds
  Team* team = leadsTeam(captain) ? teamOf(captain) : nullptr;
  const TeamActivity* activity = team ? activityOf(*team) : nullptr;
  if (!activity || !isUnderWay(captain.realm, *team)) return;
  if (!gathersAnew(*activity)) takeAlong(captain);  // members who were ready before the captain came there
  TeamPlan& plan = team->plan;
  const int64_t now = captain.realm.seconds();
  for (Session* player : othersOf(captain)) {
    const int64_t id = heroId(*player);
    const TeamWord word = wordOf(captain.realm, *team, id);
    if (word == TeamWord::READY || word == TeamWord::THERE) continue;
    if (isFighting(*player) && isIn(*player, *activity->room)) continue;  // a winner stays ready
    if (!canCome(*player, *activity)) {
      tellHindered(captain, *activity, *player);
      continue;
    }
    const int64_t* asked = plan.kept.erase(id) ? nullptr : valueAt(plan.asked, id);
    if (asked && (word == TeamWord::STAYS || !insists || now < *asked + A_MOMENT)) continue;
    ask(captain, *activity, *player);
  }
}
// No captain calls members to where the captain cannot go.
void call(Session& session, ConfigTeamStatus state) {
  const TeamActivity* activity = teamActivity(state);
  if (!leadsTeam(session) || !activity || teamState(session) != state || activity->refusal(session)) return;
  if (!std::exchange(teamOf(session)->plan.called, true)) tellAll(session);
  gather(session, true);
}
const Answer CALL(+[](Session& session, const C2G_DAILY_ENTER_NOTICE& message) { call(session, message.index); });
const Answer NOTICE(+[](Session& session, const C2G_TEAM_MEMBER_NOTICE& message) {
  if (message.value == TEAM_NOTICE_READY) return;  // the list of members shows it
  message.key == ConfigTeamStatus::ACTIVITY_5 ? hearOfWedding(session) : call(session, message.key);
});

// Nobody waits for the hero until C2G_TEAM_QUEUE says READY.
void stayBehind(Session& session) {
  teamOf(session)->plan.say(heroId(session), TeamWord::STAYS, session.realm.seconds());
  tellAll(session);
  if (Session* captain = captainOf(session)) captain->result(RESULT_TEAM_STAYS, {session.part<Hero>().name});
}

const Answer READY(+[](Session& session, const C2G_TEAM_QUEUE& message) {
  Team* team = teamOf(session);
  if (!team || leadsTeam(session)) return;
  const TeamActivity* activity = activityOf(*team);
  const bool isReady = message.op == ConfigTeamQueue::READY;
  session.kept<Next>().staysReady = isReady;
  if (message.op == ConfigTeamQueue::STAYS) return activity ? stayBehind(session) : void();
  if (isReady && !activity) return session.result(RESULT_TEAM_NO_PLAN);
  if (isReady && !mayCome(session, *activity)) return;
  // No member stops the captain again and again: one who was left behind twice stays there after taking READY back.
  const int64_t self = heroId(session), now = session.realm.seconds();
  if (isReady)
    team->plan.say(self, TeamWord::READY, now);
  else if (team->plan.takeBack(self) && team->plan.left[self] > 1)
    team->plan.say(self, TeamWord::STAYS, now);
  tellAll(session);
  if (Session* captain = captainOf(session)) gather(*captain);  // a member who did not follow at once comes now
});

// The captain goes on without members who are silent.
const Answer GO_ON(+[](Session& session, const C2G_TEAM_GO_ON& message) {
  Team* team = teamOf(session);
  if (!leadsTeam(session) || !activityOf(*team)) return;
  for (const int64_t id : message.members)
    if (isMate(session, id) && wordOf(session.realm, *team, id) == TeamWord::None) {
      team->plan.say(id, TeamWord::STAYS, session.realm.seconds());
      ++team->plan.left[id];
    }
  tellAll(session);
});

// A member who has agreed to one place is not led to another.
const Answer COME(+[](Session& session, const C2G_TEAM_COME& message) {
  Session* captain = captainOf(session);
  const TeamActivity* activity = teamActivity(message.activity);
  const bool waits = captain && activity && teamState(session) == activity->state && isIn(*captain, *activity->room);
  if (!waits || activity->place(*captain) != message.place) return session.result(RESULT_TEAM_CALLED_OFF);
  if (mayCome(session, *activity)) follow(*captain, *activity, session);
});

// Residents who are called get ready one after the other. False: all of them are.
bool bringResident(Session& session, Team& team) {
  const auto absent =
      std::ranges::find_if(team.members, [&](int64_t id) { return livesHere(id) && !team.plan.isReady(id); });
  if (absent == team.members.end()) return false;
  team.plan.say(*absent, TeamWord::READY, session.realm.seconds());
  tellAll(session);
  return true;
}

// A resident who is the captain calls the hero, and begins when the hero is ready.
void followResident(Session& session, Team& team) {
  constexpr int UNTIL_BEGIN = 2;  // seconds
  TeamPlan& plan = team.plan;
  const int64_t self = heroId(session);
  const TeamActivity* activity = activityOf(team);
  const bool isCalled = plan.isReady(team.captain()) && !plan.asked.contains(self);
  if (isCalled && activity && wordOf(session.realm, team, self) == TeamWord::None)
    ask(session, *activity, session);  // no player is the captain: the hero's own session stands in for one
  if (bringResident(session, team)) return;
  if (!activity || !plan.isReady(self) || session.realm.seconds() < plan.spokenAt + UNTIL_BEGIN) return;
  plan.takeBack(self);
  sendTeam(session);
  activity->begin(session);
}

const Beat LIVE(+[](Session& session) {
  Team* team = teamOf(session);
  if (!team || missesSomebody(session, *team)) return;
  gather(session);
  renewTeam(session);
  if (livesHere(team->captain()))
    followResident(session, *team);
  else if (leadsTeam(session) && isUnderWay(session.realm, *team))
    bringResident(session, *team);
});

const Welcome GREET([](Session& session) {
  const int64_t self = heroId(session);
  endOldTeam(session);
  if (Team* team = teamOf(session)) {
    team->plan.takeBack(self);
    if (!team->plan.words.contains(self)) team->plan.asked.erase(self);  // the member may not have read the question
    if (team->isLedBy(self)) team->plan.called = false;  // the client has forgotten what the captain was about to begin
  }
  greet(session);
});

}  // namespace

// The next captain chooses anew where the team goes, but not in a room where its members stay between fights.
TeamPlan planAfter(Realm& realm, const Team& team) {
  const TeamActivity* activity = activityOf(team);
  Session* next = activity && !gathersAnew(*activity) ? sessionOf(realm, team.captain()) : nullptr;
  return {.teamState = next && isIn(*next, *activity->room) ? activity->state : ConfigTeamStatus::None};
}

void showTeam(Session& session) {
  greet(session);
  sendPeople(session);
}

void changeTeam(Session& session) {
  if (Team* team = teamOf(session)) team->plan.thinkAgain();
  showTeam(session);
  for (Session* player : othersOf(session)) showTeam(*player);
  if (Session* captain = leadsTeam(session) ? &session : captainOf(session)) gather(*captain);
}

const TeamActivity* teamActivity(ConfigTeamStatus state) { return findBy(activities(), &TeamActivity::state, state); }

TeamWord wordOf(Realm& realm, const Team& team, int64_t id) {
  const TeamActivity* activity = activityOf(team);
  if (!activity) return TeamWord::None;
  Session* player = sessionOf(realm, id);
  if (!player && !livesHere(id)) return TeamWord::GONE;
  if (player && isThere(*player, *activity)) return TeamWord::THERE;
  if (team.isLedBy(id) && !livesHere(id)) return team.plan.called ? TeamWord::READY : TeamWord::None;
  if (player && !canCome(*player, *activity)) return TeamWord::STAYS;
  const TeamWord* said = valueAt(team.plan.words, id);
  return said ? *said : TeamWord::None;
}

RegisterTeamActivity::RegisterTeamActivity(TeamActivity activity) { activities().push_back(activity); }

std::vector<Person> comradesOf(Session& session) {
  std::vector<Person> comrades = matesOf(session);
  const TeamActivity* activity = comrades.empty() ? nullptr : activityOf(*teamOf(session));
  const bool waitsForNobody = activity && !gathersAnew(*activity) && isIn(session, *activity->room);
  std::erase_if(comrades, [&](const Person& mate) {
    const TeamWord word = wordOf(session.realm, *teamOf(session), mate.roleId);
    return word == TeamWord::STAYS || word == TeamWord::GONE || (word == TeamWord::None && waitsForNobody);
  });
  return comrades;
}

ConfigTeamStatus teamState(Session& session) {
  const Team* team = teamOf(session);
  return team ? team->plan.teamState : ConfigTeamStatus::None;
}

bool mayBegin(Session& session) {
  const Team* team = teamOf(session);
  if (!team) return true;
  if (!leadsTeam(session)) return session.result(RESULT_TEAM_NOT_CAPTAIN), false;
  for (const Person& mate : matesOf(session))
    if (wordOf(session.realm, *team, mate.roleId) == TeamWord::None)
      return session.result(RESULT_TEAM_WAITS, {mate.roleName}), false;
  return true;
}

void comeAway(Session& session, const Stay& room) {
  Team* team = teamOf(session);
  const TeamActivity* activity = team ? activityOf(*team) : nullptr;
  if (!activity || activity->room != &room || (activity->gathers == Gathering::OUTSIDE && !stayOf(session))) return;
  const bool ends = activity->gathers == Gathering::NOWHERE || team->members.size() == 1;
  if (!leadsTeam(session)) {
    if (!ends && isUnderWay(session.realm, *team)) stayBehind(session);
    return;
  }
  plan(session, {.teamState = ends ? ConfigTeamStatus::None : activity->state});
  if (ends || room.holds) return;  // there the members can go on without a captain
  for (Session* player : othersOf(session))
    if (isIn(*player, room)) player->result(RESULT_TEAM_CAPTAIN_HOME, {session.part<Hero>().name});
}

void callAfter(Session& session, ConfigTeamStatus state) {
  if (!leadsTeam(session)) return;
  TeamPlan& plan = teamOf(session)->plan;
  if (plan.teamState != state) plan = {.teamState = state};  // else the members have told the captain already
  plan.called = true;
  tellAll(session);
  gather(session);
}

void takeAlong(Session& session) {
  Team* team = teamOf(session);
  const TeamActivity* activity = team ? activityOf(*team) : nullptr;
  if (!activity || !isIn(session, *activity->room)) return;
  for (Session* player : othersOf(session)) {
    if (!team->plan.takeBack(heroId(*player))) continue;
    team->plan.left.erase(heroId(*player));
    tellAll(session);
    if (!mayCome(*player, *activity))
      tellStays(session, team->plan, *player);
    else if (activity->place(session).id)
      ask(session, *activity, *player);
    else
      follow(session, *activity, *player);
  }
}

}  // namespace realm
