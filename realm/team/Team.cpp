#include <algorithm>
#include <map>
#include <set>

#include "game/net/Map.h"
#include "realm/ByBeat.h"
#include "realm/bonds/Marriages.h"
#include "realm/fight/Fight.h"
#include "realm/friend/Friends.h"
#include "realm/lineup/Lineups.h"
#include "realm/map/Map.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/people/Strangers.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "realm/team/Teams.h"

namespace realm {
namespace {

constexpr int ABSENCE = 60;  // seconds; then a team goes on without a player who has gone

struct Teams {
  static constexpr auto NAME = "teams";
  struct Lost {
    int64_t id = 0, time = 0;
    FIELDS(id, time)
  };
  std::vector<Team> teams;
  std::vector<Lost> lost;  // players who are out of their team, and have not heard of it
  FIELDS(teams, lost)
};

// What a player and the team know of each other.
struct Marks {
  explicit Marks(Session&) {}
  std::map<int64_t, int> absence;  // of other members, in seconds
  std::set<int64_t> invited;       // by these heroes, who have no answer yet
  std::set<int64_t> applied;       // by these heroes, who would like a place in the team
  std::string told, lineup;        // of the team, as the client knows it
  // When the player has heard last why the way there is shut.
  std::map<ConfigTeamStatus, int64_t> hindered;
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

// Before each fight. Elsewhere members come at any time, and fight from then on.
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

// When the team is not as the client knows it: a member may have a new level, face or lineup.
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
  const auto tell = [&session](const auto& news, std::string& told) {
    engine::NetPackWriter writer;
    writeField(writer, news);
    if (becomes(told, writer.body())) session.send(news);
  };
  tell(lineup, session.kept<Marks>().lineup);  // the team may begin as soon as it is told of
  tell(message, session.kept<Marks>().told);
}
void sendTeam(Session& session) {
  session.kept<Marks>().told.clear();
  session.kept<Marks>().lineup.clear();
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

// The team has become another one.
void renew(Session& session) {
  greet(session);
  sendPeople(session);
}
// --- who is in it

const Gated<C2G_TEAM_INVITE, C2G_TEAM_JOIN> GATE(GuideFuncDefine::FIELD_FUNC_TEAM);

// Asks another player by either message, when nothing speaks against it.
template <class Question>
void askPlayer(Session& session, Session& other, std::set<int64_t>& asked, int told) {
  const std::string& name = other.part<Hero>().name;
  if (isBlockedBy(session, heroId(other))) return session.result(RESULT_TEAM_REFUSED, {name});
  if (!isFuncOpen(other, GuideFuncDefine::FIELD_FUNC_TEAM))
    return session.result(RESULT_TEAM_YOUNG,
                          {name, std::to_string(functionOf(GuideFuncDefine::FIELD_FUNC_TEAM).level)});
  if (fightsAlone(other)) return session.result(RESULT_CORPS_REFUSED, {name});
  const bool isNew = asked.insert(heroId(session)).second;
  session.result(isNew ? told : RESULT_MARRY_PART_ASKED, {name});
  if (isNew) other.send(Question{heroId(session), session.part<Hero>().name});
}

// A captain is not invited, but asked for a place.
bool mayApplyTo(Session& session, Session& other) {
  return !teamOf(session) && leadsTeam(other) && teamOf(other)->members.size() < TEAM_SIZE;
}

// Residents come at once. None of them leads the hero: they wait until the hero plans something.
const Answer INVITE(+[](Session& session, const C2G_TEAM_INVITE& message) {
  const int64_t id = message.id, self = heroId(session);
  const auto person = personOf(session.realm, id);
  Team* team = teamOf(session);
  if (!person || id == self) return;
  if (refuseBlocked(session, *person)) return;
  if (fightsAlone(session)) return session.result(RESULT_WAR_ELSEWHERE);
  if (livesHere(id) && !wouldJoin(session, *person)) return session.result(RESULT_TEAM_REFUSED, {person->roleName});
  if (team && !team->isLedBy(self)) return session.result(RESULT_TEAM_NOT_LEADER);
  Session* other = sessionOf(session.realm, id);
  Session* captain = other ? captainOf(*other) : nullptr;  // a member hands the wish on
  if (!captain) captain = other;
  if (captain && mayApplyTo(session, *captain)) return askForPlace(session, *captain);
  if (!person->isOnline) return session.result(RESULT_TEAM_OFFLINE, {person->roleName});
  if (isMate(session, id)) return session.result(RESULT_TEAM_MATE, {person->roleName});
  if (isTaken(session.realm, id)) return session.result(RESULT_TEAM_TAKEN, {person->roleName});
  if (team && team->members.size() >= TEAM_SIZE) return session.result(RESULT_TEAM_FULL);
  if (other) return askPlayer<G2C_TEAM_INVITED>(session, *other, other->kept<Marks>().invited, RESULT_TEAM_ASKED);
  takeOut(session.realm, id);
  team = teamOf(session);
  if (!team) team = &teamsOf(session.realm).emplace_back(Team{.members = {self}});
  team->members.push_back(id);
  changeTeam(session);
  session.result(RESULT_TEAM_JOINED, {person->roleName});
});

// False when either of them has found another team between the question and its answer.
bool unite(Session& captain, Session& member) {
  const int64_t id = heroId(captain);
  Team* team = teamOf(captain);
  if (teamOf(member) || (team && (!team->isLedBy(id) || team->members.size() >= TEAM_SIZE))) return false;
  if (!team) team = &teamsOf(captain.realm).emplace_back(Team{.members = {id}});
  team->members.push_back(heroId(member));
  changeTeam(captain);
  captain.result(RESULT_TEAM_JOINED, {member.part<Hero>().name});
  member.result(RESULT_TEAM_JOINED_OTHERS, {captain.part<Hero>().name});
  return true;
}

const Answer ANSWER(+[](Session& session, const C2G_TEAM_ANSWER& message) {
  Marks& marks = session.kept<Marks>();
  const bool leads = marks.applied.erase(message.id);
  if (!leads && !marks.invited.erase(message.id)) return;
  if (isMate(session, message.id)) return;  // both had asked
  Session* other = sessionOf(session.realm, message.id);
  if (!message.result) return other ? other->result(RESULT_TEAM_DECLINED, {session.part<Hero>().name}) : void();
  if (const auto asker = personOf(session.realm, message.id); asker && !other)
    return session.result(RESULT_TEAM_OFFLINE, {asker->roleName});
  if (other && fightsAlone(*other)) return session.result(RESULT_CORPS_REFUSED, {other->part<Hero>().name});
  if (other && fightsAlone(session)) {
    other->result(RESULT_CORPS_REFUSED, {session.part<Hero>().name});
    return session.result(RESULT_WAR_ELSEWHERE);
  }
  if (!other || !(leads ? unite(session, *other) : unite(*other, session))) session.result(RESULT_TEAM_TOO_LATE);
});

const Farewell GO(+[](Session& session) {
  tellAskers(session, session.kept<Marks>().invited);
  tellAskers(session, session.kept<Marks>().applied);
});

// The hero hears that the team has gone on, once back.
void tellLater(Realm& realm, int64_t hero) { realm.common().part<Teams>().lost.push_back({hero, realm.now()}); }

// The next captain chooses anew where the team goes, but not in a room where its members stay between fights.
TeamPlan planAfter(Realm& realm, const Team& team) {
  const TeamActivity* activity = activityOf(team);
  Session* next = activity && !gathersAnew(*activity) ? sessionOf(realm, team.members.front()) : nullptr;
  return {.teamState = next && isIn(*next, *activity->room) ? activity->state : ConfigTeamStatus::None};
}

// Residents follow a player, and go when the last player does. A team of one ends, unless it waits for members.
void leave(Realm& realm, int64_t hero) {
  const auto team = std::ranges::find_if(teamsOf(realm), [hero](const Team& t) { return contains(t.members, hero); });
  const bool led = team->isLedBy(hero);
  std::erase(team->members, hero);
  team->plan.words.erase(hero);  // a hero who comes back is asked anew
  team->plan.asked.erase(hero);
  team->plan.kept.erase(hero);
  const auto next = std::ranges::find_if_not(team->members, &livesHere);
  if (next == team->members.end()) return void(teamsOf(realm).erase(team));
  if (led) std::rotate(team->members.begin(), next, next + 1);
  if (led) team->plan = planAfter(realm, *team);
  const std::vector<int64_t> others = team->members;
  if (others.size() == 1 && team->plan.teamState == ConfigTeamStatus::None) teamsOf(realm).erase(team);
  const auto gone = personOf(realm, hero), leader = personOf(realm, others.front());
  for (Session* player : realm.players) {
    if (!contains(others, heroId(*player))) continue;
    renew(*player);
    if (gone) player->result(RESULT_TEAM_GONE, {gone->roleName});
    if (!led || !teamOf(*player) || !leader) continue;
    leadsTeam(*player) ? player->result(RESULT_TEAM_LEADS_SELF) : player->result(RESULT_TEAM_LEADS, {leader->roleName});
  }
}

const Answer LEAVE(+[](Session& session, const C2G_TEAM_LEAVE&) {
  if (!teamOf(session)) return;
  leave(session.realm, heroId(session));
  renew(session);
  session.result(RESULT_TEAM_LEFT);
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

const Answer REMOVE(+[](Session& session, const C2G_TEAM_REMOVE& message) {
  if (!leadsTeam(session) || !isMate(session, message.id)) return;
  leave(session.realm, message.id);
  if (Session* player = sessionOf(session.realm, message.id)) {
    renew(*player);
    player->result(RESULT_TEAM_LOST);
  } else if (!livesHere(message.id)) {
    tellLater(session.realm, message.id);
  }
});

// --- what they do together

// The captain has another plan. One who is alone waits for members to come, or has no team any more.
void plan(Session& session, TeamPlan next) {
  Team& team = *teamOf(session);
  team.plan = std::move(next);
  if (team.members.size() > 1 || team.plan.teamState != ConfigTeamStatus::None) return tellAll(session);
  leave(session.realm, heroId(session));
  renew(session);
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
  auto& hindered = player.kept<Marks>().hindered;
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
  const TeamWord word = wordOf(realm, team, team.members.front());
  return team.plan.called || word == TeamWord::READY || word == TeamWord::THERE;
}

// A member who has won beside the captain is ready for the next battle there, too, until that member says otherwise.
void stayReady(Session& session, ConfigTeamStatus state) {
  Team* team = teamOf(session);
  if (!team || !captainOf(session) || team->plan.teamState != state || !isUnderWay(session.realm, *team)) return;
  if (!hasWonLast(session) || !canCome(session, *activityOf(*team))) return;
  team->plan.say(heroId(session), TeamWord::READY, session.realm.seconds());
  tellAll(session);
}

// The member does what the captain does.
void follow(Session& captain, const TeamActivity& activity, Session& player) {
  activity.begin(player);
  if (!isIn(player, *activity.room)) return tellStays(captain, teamOf(captain)->plan, player);
  if (gathersAnew(activity) && isFighting(player))
    afterFight(player).push_back([state = activity.state](Session& session) { stayReady(session, state); });
}

// Then each member is asked to come, and again when the captain insists. Who cannot come is asked later.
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
  if (message.op == ConfigTeamQueue::STAYS) return activity ? stayBehind(session) : void();
  const bool isReady = message.op == ConfigTeamQueue::READY;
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

// A member who has agreed to one place is not led to another.
const Answer COME(+[](Session& session, const C2G_TEAM_COME& message) {
  Session* captain = captainOf(session);
  const TeamActivity* activity = teamActivity(message.activity);
  const bool waits = captain && activity && teamState(session) == activity->state && isIn(*captain, *activity->room);
  if (!waits || activity->place(*captain) != message.place) return session.result(RESULT_TEAM_CALLED_OFF);
  if (mayCome(session, *activity)) follow(*captain, *activity, session);
});

// Nobody waits long for a player whose connection has gone.
bool missesSomebody(Session& session, Team& team) {
  auto& absence = session.kept<Marks>().absence;
  for (const int64_t id : team.members) {
    if (livesHere(id) || id == heroId(session)) continue;
    if (sessionOf(session.realm, id)) {
      absence.erase(id);
    } else if (++absence[id] >= ABSENCE) {
      absence.erase(id);
      tellLater(session.realm, id);
      return leave(session.realm, id), true;
    }
  }
  return false;
}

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
  const bool isCalled = plan.isReady(team.members.front()) && !plan.asked.contains(self);
  if (isCalled && activity && wordOf(session.realm, team, self) == TeamWord::None)
    ask(session, *activity, session);  // for no player is the captain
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
  if (livesHere(team->members.front()))
    followResident(session, *team);
  else if (leadsTeam(session) && isUnderWay(session.realm, *team))
    bringResident(session, *team);
});

// A player who comes back much later does not think of that team any more.
constexpr int64_t REMEMBERED = 3600;  // seconds

void tellLoss(Session& session) {
  auto& lost = session.realm.common().part<Teams>().lost;
  std::erase_if(lost, [now = session.realm.now()](const auto& each) { return each.time + REMEMBERED < now; });
  const bool isLost = std::erase_if(lost, [self = heroId(session)](const auto& each) { return each.id == self; });
  if (isLost && !teamOf(session)) session.result(RESULT_TEAM_LOST);
}

// Residents wait for a player who has gone no longer than players do. A member who is still in a team of another day
// has met nobody of it since.
void endOldTeam(Session& session) {
  const Team* team = teamOf(session);
  if (!team || hasJustGone(session.realm, session.name)) return;
  const bool isLed = !team->isLedBy(heroId(session)) && livesHere(team->members.front());
  const bool isForgotten = !hasPlayedSince(session.realm, session.name, session.realm.now() - REMEMBERED);
  if (isLed || isForgotten || team->members.size() == 1) leave(session.realm, heroId(session));
}

const Welcome GREET([](Session& session) {
  const int64_t self = heroId(session);
  tellLoss(session);
  endOldTeam(session);
  if (Team* team = teamOf(session)) {
    team->plan.takeBack(self);
    if (!team->plan.words.contains(self)) team->plan.asked.erase(self);  // the member may not have read the question
    if (team->isLedBy(self)) team->plan.called = false;  // the client has forgotten what the captain was about to begin
  }
  greet(session);
});

}  // namespace

std::vector<Team>& teamsOf(Realm& realm) { return realm.common().part<Teams>().teams; }
Team* teamOf(Realm& realm, int64_t hero) {
  const auto team = std::ranges::find_if(teamsOf(realm), [hero](const Team& t) { return contains(t.members, hero); });
  return team == teamsOf(realm).end() ? nullptr : &*team;
}
Team* teamOf(Session& session) { return teamOf(session.realm, heroId(session)); }

bool isTaken(Realm& realm, int64_t id) {
  const Team* team = teamOf(realm, id);
  const auto counts = [&](int64_t member) {
    return !livesHere(member) && (sessionOf(realm, member) || hasJustGone(realm, accountOf(realm, member)));
  };
  return team && (!livesHere(id) || std::ranges::any_of(team->members, counts));
}

void takeOut(Realm& realm, int64_t resident) {
  const Team* team = teamOf(realm, resident);
  if (!team) return;
  std::vector<int64_t> others = team->members;
  std::erase(others, resident);
  leave(realm, resident);
  if (others.size() != 1) return;
  if (teamOf(realm, others.front())) leave(realm, others.front());
  tellLater(realm, others.front());
}

void changeTeam(Session& session) {
  if (Team* team = teamOf(session)) team->plan.thinkAgain();
  renew(session);
  for (Session* player : othersOf(session)) renew(*player);
  if (Session* captain = leadsTeam(session) ? &session : captainOf(session)) gather(*captain);
}

bool fightsAlone(Session& session) {
  const Stay* stay = stayOf(session);
  return stay && stay->alone;
}

void askForPlace(Session& session, Session& captain) {
  askPlayer<G2C_TEAM_APPLIED>(session, captain, captain.kept<Marks>().applied, RESULT_TEAM_APPLIED);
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

std::vector<Person> matesOf(Session& session) {
  std::vector<Person> mates;
  if (const Team* team = teamOf(session))
    for (const int64_t id : team->members)
      if (auto person = id == heroId(session) ? std::nullopt : personOf(session.realm, id))
        mates.push_back(std::move(*person));
  return mates;
}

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

bool isMate(Session& session, int64_t id) {
  const Team* team = teamOf(session);
  return team && id != heroId(session) && contains(team->members, id);
}

bool wouldJoin(Session& session, const Person& person) {
  return !isStranger(person.roleId) || isLegionMate(session, person) ||
         mateOf(session.realm, person.roleId) == session.part<Hero>().name;
}

bool leadsTeam(Session& session) {
  const Team* team = teamOf(session);
  return team && team->isLedBy(heroId(session));
}

Session* captainOf(Session& session) {
  const Team* team = teamOf(session);
  return team && !team->isLedBy(heroId(session)) ? sessionOf(session.realm, team->members.front()) : nullptr;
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
