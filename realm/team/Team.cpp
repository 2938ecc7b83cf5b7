#include "realm/team/Team.h"

#include <algorithm>
#include <set>

#include "game/net/Map.h"
#include "realm/bonds/Marriages.h"
#include "realm/fight/Fight.h"
#include "realm/map/Map.h"
#include "realm/people/Heroes.h"
#include "realm/people/Strangers.h"
#include "realm/pet/Company.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"
#include "rules/battle/Muster.h"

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

// Who is ready for what the team is about to do.
struct Marks {
  explicit Marks(Session&) {}
  std::set<int64_t> ready;
  bool called = false;  // by the hero; other captains wait with all their people
  int waited = 0;       // seconds, since the hero is ready
  std::vector<TeamPet> told;
};

std::vector<TeamActivity>& activities() {
  static std::vector<TeamActivity> all;
  return all;
}
const TeamActivity* activityOf(Session& session) {
  return findBy(activities(), &TeamActivity::state, session.part<Team>().teamState);
}

// --- the pets that they bring

std::vector<TeamPet> lineupOf(Session& session, BattleQueueType queue) {
  const auto& members = session.part<Team>().members;
  const size_t share = PET_COUNT / std::max<size_t>(members.size(), 1);
  std::vector<TeamPet> lineup(PET_COUNT);
  const auto& own = session.part<Lineups>().of(queue).pets;
  size_t brought = 0;
  for (size_t i = 0; i < std::min(own.size(), lineup.size()) && brought < share; ++i) {
    const PetRecord* pet = own[i] ? session.part<Company>().find(own[i]) : nullptr;
    if (!pet) continue;
    lineup[i] = {heroId(session), pet->entry, pet->level, pet->combateForce};
    ++brought;
  }
  for (const Person& mate : matesOf(session)) {
    std::vector<int32_t> pets = mate.lineup;
    std::erase(pets, 0);
    const int force = mate.combateForce / std::max(int(pets.size()), 1);
    pets.resize(std::min(pets.size(), share));
    for (const int32_t entry : pets) {
      const auto free = std::ranges::find(lineup, 0, &TeamPet::member);
      if (free != lineup.end()) *free = {mate.roleId, entry, mate.level, force};
    }
  }
  return lineup;
}

// --- telling

void sendTeam(Session& session) {
  const Team& team = session.part<Team>();
  Marks& marks = session.kept<Marks>();
  const Hero& hero = session.part<Hero>();
  G2C_TEAM message{.members = {}, .teamState = team.teamState};
  for (const int64_t id : team.members) {
    const bool ready = marks.ready.contains(id);
    if (id == HERO)
      message.members.push_back({heroId(session), hero.name, hero.level, hero.model, ready});
    else if (const auto person = personOf(session.realm, id))
      message.members.push_back({id, person->roleName, person->level, person->body, ready});
  }
  const TeamActivity* activity = team.members.empty() ? nullptr : activityOf(session);
  if (activity) {
    lendLineup(session, activity->queue);
    message.skytowerFloor = activity->reached(session);
    message.defence = lineupOf(session, activity->queue);
  }
  marks.told = message.defence;
  session.send(message);
}

const HeroStatus IN_A_TEAM(+[](Session& session) {
  const Team& team = session.part<Team>();
  return int(team.members.empty() ? 0 : team.heroLeads() ? STATUS_TYPE_TEAM : STATUS_TYPE_TEAMMATE);
});

void greet(Session& session) {
  sendTeam(session);
  sendStatus(session);
}

void change(Session& session, Team team) {
  Marks& marks = session.kept<Marks>();
  const bool called = marks.called && team.heroLeads();
  session.part<Team>() = std::move(team);
  marks = Marks(session);
  marks.called = called;
  greet(session);
  sendPeople(session);
}

// --- who is in it

const Gated<C2G_TEAM_INVITE, C2G_TEAM_JOIN> GATE(GuideFuncDefine::FIELD_FUNC_TEAM);

const Answer INVITE(+[](Session& session, const C2G_TEAM_INVITE& message) {
  Team team = session.part<Team>();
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
  change(session, std::move(team));
  session.result(RESULT_TEAM_JOINED, {person->roleName});
});

const Answer LEAVE(+[](Session& session, const C2G_TEAM_LEAVE&) {
  if (session.part<Team>().members.empty()) return;
  change(session, {});
  session.result(RESULT_TEAM_LEFT);
});

// --- teams that look for somebody

// Others of about the hero's level, each day: captains, and behind them the one who is with them already, if anybody.
std::vector<std::vector<Person>> teamsFor(Session& session, ConfigTeamStatus activity) {
  constexpr int TEAMS = 5, NUMBERS = 900'000, TRIES = 400, ABOUT = 6, HIGHEST = 60;
  const int level = std::min(session.part<Hero>().level, HIGHEST);
  std::vector<std::vector<Person>> teams;
  std::mt19937 dice(uint32_t(session.realm.today() * 10 + int(activity)));
  for (int i = 0; i < TRIES && teams.size() < TEAMS; ++i) {
    Person person = stranger(int(dice() % NUMBERS));
    if (std::abs(person.level - level) > ABOUT) continue;
    const bool joins = !teams.empty() && teams.back().size() == 1 && dice() % 2;
    if (!joins) teams.emplace_back();
    teams.back().push_back(std::move(person));
  }
  return teams;
}

const Answer QUERY(+[](Session& session, const C2G_TEAM_ACTIVITY_QUERY& message) {
  if (!findBy(activities(), &TeamActivity::state, message.activity)) return;
  G2C_TEAM_ACTIVITY_LIST list{.activity = message.activity};
  for (const auto& team : teamsFor(session, message.activity)) {
    const Person& captain = team.front();
    list.teams.push_back(
        {captain.roleId, captain.roleName, captain.body, captain.level, captain.combateForce, int32_t(team.size())});
  }
  session.send(list);
});

const Answer JOIN(+[](Session& session, const C2G_TEAM_JOIN& message) {
  if (!session.part<Team>().members.empty() || !findBy(activities(), &TeamActivity::state, message.activity)) return;
  if (message.captain == HERO) return change(session, {{HERO}, message.activity});
  for (const auto& team : teamsFor(session, message.activity)) {
    if (team.front().roleId != message.captain) continue;
    Team joined{.teamState = message.activity};
    for (const Person& member : team) joined.members.push_back(member.roleId);
    joined.members.push_back(HERO);
    change(session, std::move(joined));
    session.result(RESULT_TEAM_JOINED_OTHERS, {team.front().roleName});
  }
});

// --- what they do together

const Answer STATUS(+[](Session& session, const C2G_TEAM_SET_STATUS& message) {
  Team& team = session.part<Team>();
  const bool isKnown = findBy(activities(), &TeamActivity::state, message.teamState);
  if (!team.heroLeads() || (message.teamState != ConfigTeamStatus::None && !isKnown)) return;
  if (std::exchange(team.teamState, message.teamState) != message.teamState) session.kept<Marks>().ready.clear();
  sendTeam(session);
});

void call(Session& session, ConfigTeamStatus activity) {
  const Team& team = session.part<Team>();
  if (team.heroLeads() && team.teamState == activity) session.kept<Marks>().called = true;
}
const Answer CALL(+[](Session& session, const C2G_DAILY_ENTER_NOTICE& message) { call(session, message.index); });
const Answer NOTICE(+[](Session& session, const C2G_TEAM_MEMBER_NOTICE& message) {
  message.key == ConfigTeamStatus::ACTIVITY_5 ? hearOfWedding(session) : call(session, message.key);
});

const Answer READY(+[](Session& session, const C2G_TEAM_QUEUE& message) {
  if (session.part<Team>().members.empty()) return;
  Marks& marks = session.kept<Marks>();
  if (message.op == ConfigTeamQueue::READY && !activityOf(session)) return session.result(RESULT_TEAM_NO_PLAN);
  marks.waited = 0;
  message.op == ConfigTeamQueue::READY ? void(marks.ready.insert(HERO)) : void(marks.ready.erase(HERO));
  sendTeam(session);
});

// Whoever is called comes, one after the other. A captain who is not the hero begins when he is ready.
const Beat LIVE(+[](Session& session) {
  constexpr int UNTIL_BEGIN = 2;  // seconds
  const Team& team = session.part<Team>();
  if (team.members.empty()) return;
  Marks& marks = session.kept<Marks>();
  const TeamActivity* activity = activityOf(session);
  const auto absent =
      std::ranges::find_if(team.members, [&](int64_t id) { return id != HERO && !marks.ready.contains(id); });
  if ((marks.called || !team.heroLeads()) && absent != team.members.end()) {
    marks.ready.insert(*absent);
    return sendTeam(session);
  }
  if (activity && lineupOf(session, activity->queue) != marks.told) sendTeam(session);
  if (!activity || team.heroLeads() || !marks.ready.contains(HERO) || ++marks.waited < UNTIL_BEGIN) return;
  marks.ready.erase(HERO);
  sendTeam(session);
  activity->begin(session);
});

const Welcome GREET(&greet);

}  // namespace

RegisterTeamActivity::RegisterTeamActivity(TeamActivity activity) { activities().push_back(activity); }

std::vector<Person> matesOf(Session& session) {
  std::vector<Person> mates;
  for (const int64_t id : session.part<Team>().members)
    if (auto person = id == HERO ? std::nullopt : personOf(session.realm, id)) mates.push_back(std::move(*person));
  return mates;
}

bool isMate(Session& session, int64_t id) { return id != HERO && contains(session.part<Team>().members, id); }

bool leadsTeam(Session& session) { return session.part<Team>().heroLeads(); }

ConfigTeamStatus teamState(Session& session) { return session.part<Team>().teamState; }

bool mayBegin(Session& session) {
  const Team& team = session.part<Team>();
  if (team.members.empty()) return true;
  if (!team.heroLeads()) return session.result(RESULT_TEAM_NOT_CAPTAIN), false;
  for (const Person& mate : matesOf(session))
    if (!session.kept<Marks>().ready.contains(mate.roleId))
      return session.result(RESULT_TEAM_WAITS, {mate.roleName}), false;
  return true;
}

BattleRecord musterTeam(Session& session, opFightType type, BattleQueueType queue) {
  BattleRecord record = musterHero(session, type, queue);
  if (session.part<Team>().members.empty()) return record;
  const auto lineup = lineupOf(session, queue);
  std::erase_if(record.fighters, [&](const BattleFighter& fighter) {
    return fighter.type == OBJECT_TYPE_PET &&
           (fighter.pos == 0 || lineup[size_t(fighter.pos - 1)].member != record.left.roleId);
  });
  record.left.assists.clear();
  record.left.power = 0;
  for (size_t i = 0; i < lineup.size(); ++i) {
    const auto& [member, entry, level, force] = lineup[i];
    record.left.power += force * (member != 0);
    if (member == 0 || member == record.left.roleId) continue;
    auto fighter = fighterOf(battleTables(), entry, level, force);
    if (!fighter) continue;
    fighter->roleId = member;
    place(record, FIGHT_LEFT, int(i) + 1, *fighter);
  }
  return record;
}

}  // namespace realm
