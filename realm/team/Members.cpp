// Who is in a team: players ask each other, join, leave, and are missed.

#include <algorithm>
#include <functional>
#include <map>
#include <set>

#include "realm/bonds/Marriages.h"
#include "realm/friend/Friends.h"
#include "realm/map/Map.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/people/Leaders.h"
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

// Who waits for a player's answer, and whom the player misses.
struct Marks {
  explicit Marks(Session&) {}
  std::map<int64_t, int> absence;  // of other members, in seconds
  std::set<int64_t> invited;       // by these heroes, who have no answer yet
  std::set<int64_t> applied;       // by these heroes, who would like a place in the team
};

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

const Answer LEAVE(+[](Session& session, const C2G_TEAM_LEAVE&) {
  if (!teamOf(session)) return;
  leaveTeam(session.realm, heroId(session));
  showTeam(session);
  session.result(RESULT_TEAM_LEFT);
});

const Answer REMOVE(+[](Session& session, const C2G_TEAM_REMOVE& message) {
  if (!leadsTeam(session) || !isMate(session, message.id)) return;
  leaveTeam(session.realm, message.id);
  if (Session* player = sessionOf(session.realm, message.id)) {
    showTeam(*player);
    player->result(RESULT_TEAM_LOST);
  } else if (!livesHere(message.id)) {
    tellLater(session.realm, message.id);
  }
});

// A player who comes back much later does not think of that team any more.
constexpr int64_t REMEMBERED = 3600;  // seconds

void tellLoss(Session& session) {
  auto& lost = session.realm.common().part<Teams>().lost;
  std::erase_if(lost, [now = session.realm.now()](const auto& each) { return each.time + REMEMBERED < now; });
  const bool isLost = std::erase_if(lost, [self = heroId(session)](const auto& each) { return each.id == self; });
  if (isLost && !teamOf(session)) session.result(RESULT_TEAM_LOST);
}

}  // namespace

std::vector<Team>& teamsOf(Realm& realm) { return realm.common().part<Teams>().teams; }
Team* teamOf(Realm& realm, int64_t hero) {
  const auto team = std::ranges::find_if(teamsOf(realm), [hero](const Team& t) { return contains(t.members, hero); });
  return team == teamsOf(realm).end() ? nullptr : &*team;
}
Team* teamOf(Session& session) { return teamOf(session.realm, heroId(session)); }

// Residents follow a player, and go when the last player does. A team of one ends, unless it waits for members.
void leaveTeam(Realm& realm, int64_t hero) {
  const auto team = std::ranges::find_if(teamsOf(realm), [hero](const Team& t) { return contains(t.members, hero); });
  const bool led = team->isLedBy(hero);
  std::erase(team->members, hero);
  team->plan.words.erase(hero);  // a hero who comes back is asked anew
  team->plan.asked.erase(hero);
  team->plan.kept.erase(hero);
  if (std::ranges::all_of(team->members, &livesHere)) return void(teamsOf(realm).erase(team));
  if (led) {
    handOnLead(team->members, std::not_fn(&livesHere));
    team->plan = planAfter(realm, *team);
  }
  const std::vector<int64_t> others = team->members;
  if (others.size() == 1 && team->plan.teamState == ConfigTeamStatus::None) teamsOf(realm).erase(team);
  const auto gone = personOf(realm, hero), leader = personOf(realm, others.front());
  for (Session* player : realm.players) {
    if (!contains(others, heroId(*player))) continue;
    showTeam(*player);
    if (gone) player->result(RESULT_TEAM_GONE, {gone->roleName});
    if (!led || !teamOf(*player) || !leader) continue;
    leadsTeam(*player) ? player->result(RESULT_TEAM_LEADS_SELF) : player->result(RESULT_TEAM_LEADS, {leader->roleName});
  }
}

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
      return leaveTeam(session.realm, id), true;
    }
  }
  return false;
}

// Residents wait for a player who has gone no longer than players do. A member who is still in a team of another day
// has met nobody of it since.
void endOldTeam(Session& session) {
  tellLoss(session);
  const Team* team = teamOf(session);
  if (!team || hasJustGone(session.realm, session.name)) return;
  const bool isLed = !team->isLedBy(heroId(session)) && livesHere(team->captain());
  const bool isForgotten = !hasPlayedSince(session.realm, session.name, session.realm.now() - REMEMBERED);
  if (isLed || isForgotten || team->members.size() == 1) leaveTeam(session.realm, heroId(session));
}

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
  leaveTeam(realm, resident);
  if (others.size() != 1) return;
  if (teamOf(realm, others.front())) leaveTeam(realm, others.front());
  tellLater(realm, others.front());
}

bool fightsAlone(Session& session) {
  const Stay* stay = stayOf(session);
  return stay && stay->alone;
}

void askForPlace(Session& session, Session& captain) {
  askPlayer<G2C_TEAM_APPLIED>(session, captain, captain.kept<Marks>().applied, RESULT_TEAM_APPLIED);
}

std::vector<Person> matesOf(Session& session) {
  std::vector<Person> mates;
  if (const Team* team = teamOf(session))
    for (const int64_t id : team->members)
      if (auto person = id == heroId(session) ? std::nullopt : personOf(session.realm, id))
        mates.push_back(std::move(*person));
  return mates;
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
  return team && !team->isLedBy(heroId(session)) ? sessionOf(session.realm, team->captain()) : nullptr;
}

}  // namespace realm
