#include "realm/bonds/CombatTeams.h"

#include <algorithm>

#include "game/net/Login.h"
#include "realm/aims/Deeds.h"
#include "realm/friend/Friends.h"
#include "realm/legion/LegionHall.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/People.h"
#include "realm/role/Hero.h"
#include "rules/Bonds.h"
#include "rules/Dragon.h"
#include "rules/Names.h"

namespace realm {
namespace {

using Team = CombatTeams::Team;

constexpr int64_t FIRST_APPLY = 3, NEXT_APPLY = 90;  // seconds
constexpr size_t APPLIES = 2;                        // that wait at a time

CombatTeamMember memberOf(const PersonRecord& player) {
  CombatTeamMember member;
  static_cast<PersonRecord&>(member) = player;
  return member;
}

struct TeamRow {
  std::string name;
  engine::Value members;
  FIELDS(name, members)
};

CombatTeams& combatTeams(Realm& realm) {
  CombatTeams& all = realm.common().part<CombatTeams>();
  if (all.lastId) return all;
  for (const TeamRow& row : tableRows<TeamRow>("Bonds/teams.csv")) {
    Team team{.id = ++all.lastId, .name = row.name};
    for (const engine::Value& id : row.members.items()) team.members.push_back(memberOf(people().at(id.whole())));
    all.teams.push_back(std::move(team));
  }
  return all;
}
Team* own(Session& session) { return combatTeamOf(session.realm, heroId(session)); }
Team* led(Session& session) {  // by the hero; else he is told that it takes a leader
  Team* team = own(session);
  if (team && team->members.front().roleId == heroId(session)) return team;
  if (team) session.result(RESULT_CORPS_NOT_LEADER);
  return nullptr;
}

// --- the bond between them

// How many battles of the hero his team has heard of.
struct SharedBattles {
  static constexpr auto NAME = "sharedBattles";
  int32_t counted = 0, today = 0;
  int64_t day = 0;
  FIELDS(counted, today, day)
};

void forgetBattles(Session& session) {
  session.part<SharedBattles>() = {.counted = amountOf(session, "battle"), .day = session.realm.today()};
}

// Each battle that the hero has won brings him closer to the others, and those who live here to him.
void growBond(Session& session, Team& team) {
  SharedBattles& shared = session.part<SharedBattles>();
  if (session.realm.isNewDay(shared.day)) shared.today = 0;
  const int won = amountOf(session, "battle") - std::exchange(shared.counted, amountOf(session, "battle"));
  const int counts = std::clamp(won, 0, opCombatTeam::bondsADay - shared.today);
  shared.today += counts;
  for (CombatTeamMember& member : team.members)
    if (member.roleId == heroId(session) || people().contains(member.roleId)) member.jiban += counts;
}

// --- what players see

// As they are now. Heroes of other accounts are remembered as they came last.
void refresh(Session& session, Team& team) {
  growBond(session, team);
  for (CombatTeamMember& member : team.members) {
    const auto see = [&member](const PersonRecord& player, int legion) {
      static_cast<PersonRecord&>(member) = player;
      member.playerFactionId = legion;
    };
    if (member.roleId == heroId(session)) see(heroRecord(session), session.part<Hero>().faction);
    if (const Person* person = valueAt(people(), member.roleId)) see(*person, person->faction);
    member.playerTeamPos = int(&member - team.members.data()) + 1;
    const Legion* legion = valueAt(legions(), member.playerFactionId);
    const auto posts = legion ? membersOf(session, *legion) : std::vector<LegionMember>();
    const LegionMember* post = findBy(posts, &LegionMember::roleId, member.roleId);
    member.playerFactionPos = post ? post->job : 0;
  }
}

void sendMembers(Session& session) {
  Team* team = own(session);
  if (!team) return session.send(G2C_COMBATTEAM_MEMBERS{});
  refresh(session, *team);
  session.send(G2C_COMBATTEAM_MEMBERS{team->name, team->members});
}

void sendApplies(Session& session) {
  const Team* team = own(session);
  session.send(G2C_COMBATTEAM_APPLY_LIST{team ? team->applies : std::vector<PersonRecord>()});
}

void sendOwn(Session& session) {
  const Team* team = own(session);
  session.send(G2C_HERO_INFO{{{"corpsId", std::to_string(team ? team->id : 0)}}});
  sendMembers(session);
  sendApplies(session);
}

// Tells every hero who is in the team, and one who is not any more.
void announce(Session& session, const Team* team, int64_t gone = 0) {
  for (Session* player : session.realm.players) {
    const int64_t id = heroId(*player);
    if (id != gone && (!team || own(*player) != team)) continue;
    sendOwn(*player);
    player->send(G2C_COMBATTEAM_UPDATE{});
  }
}

// --- who is in one

bool maySee(Session& session) {  // combat teams open behind a stage
  if (contains(session.part<Lineups>().passed, opCombatTeam::stage)) return true;
  session.result(RESULT_CORPS_STAGE);
  return false;
}

void enter(Session& session, Team& team, const PersonRecord& player) {
  for (Team& other : combatTeams(session.realm).teams)
    std::erase_if(other.applies, [&](const PersonRecord& apply) { return apply.roleId == player.roleId; });
  team.members.push_back(memberOf(player));
  for (Session* one : session.realm.players)
    if (heroId(*one) == player.roleId) forgetBattles(*one);
  announce(session, &team);
}

void leave(Session& session, int64_t player) {
  CombatTeams& all = combatTeams(session.realm);
  Team* team = combatTeamOf(session.realm, player);
  std::erase_if(team->members, [&](const CombatTeamMember& member) { return member.roleId == player; });
  if (std::erase_if(all.teams, [](const Team& other) { return other.members.empty(); })) team = nullptr;
  announce(session, team, player);
}

const Answer CREATE(+[](Session& session, const C2G_COMBATTEAM_CREATE& message) {
  CombatTeams& all = combatTeams(session.realm);
  if (own(session) || !maySee(session) || !mayBeCalled(session, message.teamName, opCombatTeam::nameLimit)) return;
  if (findBy(all.teams, &Team::name, message.teamName)) return session.result(RESULT_CORPS_NAME_TAKEN);
  Team& team = all.teams.emplace_back(
      Team{.id = ++all.lastId, .name = message.teamName, .nextApply = session.realm.now() + FIRST_APPLY});
  session.result(RESULT_CORPS_FOUNDED, {team.name});
  enter(session, team, heroRecord(session));
});

const Answer ALL(+[](Session& session, const C2G_COMBATTEAM_QUERY_ALL&) {
  G2C_COMBATTEAM_ALL list;
  for (const Team& team : combatTeams(session.realm).teams)
    list.teamList.push_back({team.id, int32_t(team.members.size()), team.name, team.members.front()});
  session.send(list);
});

const Answer MEMBERS(+[](Session& session, const C2G_COMBATTEAM_QUERY_MEMBERS&) { sendMembers(session); });
const Answer APPLIES_(+[](Session& session, const C2G_COMBATTEAM_APPLY_LIST&) { sendApplies(session); });

// Whoever lives here and leads takes the hero in after a moment; another hero looks through his list himself.
const Answer JOIN(+[](Session& session, const C2G_COMBATTEAM_JOIN& message) {
  Team* team = findBy(combatTeams(session.realm).teams, &Team::id, message.teamId);
  if (!team || own(session) || !maySee(session)) return;
  if (team->isFull()) return session.result(RESULT_CORPS_FULL);
  session.result(RESULT_CORPS_ASKED, {team->name});
  const int64_t leader = team->members.front().roleId;
  if (!findBy(team->applies, &PersonRecord::roleId, heroId(session))) team->applies.push_back(heroRecord(session));
  if (!people().contains(leader)) return announce(session, team);
  later(session, [&session, id = message.teamId] {
    Team* asked = findBy(combatTeams(session.realm).teams, &Team::id, id);
    if (!asked || !findBy(asked->applies, &PersonRecord::roleId, heroId(session))) return;
    if (asked->isFull()) return session.result(RESULT_CORPS_FULL);
    enter(session, *asked, heroRecord(session));
    session.result(RESULT_CORPS_ENTERED, {asked->name});
  });
});

const Answer DEAL(+[](Session& session, const C2G_COMBATTEAM_DEAL& message) {
  Team* team = led(session);
  const PersonRecord* apply = team ? findBy(team->applies, &PersonRecord::roleId, message.playerId) : nullptr;
  if (!apply) return;
  if (message.result && team->isFull()) return session.result(RESULT_CORPS_FULL);
  const PersonRecord player = *apply;
  std::erase_if(team->applies, [&](const PersonRecord& other) { return other.roleId == player.roleId; });
  if (message.result && combatTeamOf(session.realm, player.roleId))
    session.result(RESULT_CORPS_TAKEN, {player.roleName});
  else if (message.result) {
    enter(session, *team, player);
    session.result(RESULT_CORPS_JOINED, {player.roleName});
  }
  sendApplies(session);
});

const Answer INVITE(+[](Session& session, const C2G_COMBATTEAM_INVITE& message) {
  const Team* team = led(session);
  const Person* person = valueAt(people(), message.playerId);
  if (!team) return;
  if (!person) return session.result(RESULT_NO_SUCH_PLAYER);
  if (team->isFull()) return session.result(RESULT_CORPS_FULL);
  if (!person->isOnline) return session.result(RESULT_CORPS_OFFLINE, {person->roleName});
  if (combatTeamOf(session.realm, person->roleId)) return session.result(RESULT_CORPS_TAKEN, {person->roleName});
  later(session, [&session, person] {
    Team* joined = own(session);
    if (!joined || joined->isFull() || combatTeamOf(session.realm, person->roleId)) return;
    if (isBlocked(session, person->roleId)) return session.result(RESULT_CORPS_REFUSED, {person->roleName});
    enter(session, *joined, *person);
    session.result(RESULT_CORPS_JOINED, {person->roleName});
  });
});

const Answer QUIT(+[](Session& session, const C2G_COMBATTEAM_QUIT&) {
  const Team* team = own(session);
  if (!team) return;
  session.result(RESULT_CORPS_LEFT, {team->name});
  leave(session, heroId(session));
});

// Another member of the team that the hero leads.
CombatTeamMember* subject(Session& session, int64_t player) {
  Team* team = led(session);
  if (team && player == heroId(session)) session.result(RESULT_CORPS_OWN);
  return team && player != heroId(session) ? team->member(player) : nullptr;
}

const Answer ABDICATE(+[](Session& session, const C2G_COMBATTEAM_ABDICATE& message) {
  CombatTeamMember* member = subject(session, message.playerId);
  if (!member) return;
  Team& team = *own(session);
  std::rotate(team.members.begin(), team.members.begin() + (member - team.members.data()),
              team.members.begin() + (member - team.members.data()) + 1);
  session.result(RESULT_CORPS_LEADS, {team.members.front().roleName});
  announce(session, &team);
});

const Answer EXPEL(+[](Session& session, const C2G_COMBATTEAM_EXPEL& message) {
  const CombatTeamMember* member = subject(session, message.playerId);
  if (!member) return;
  session.result(RESULT_CORPS_EXPELLED, {member->roleName});
  leave(session, message.playerId);
});

// Players who are in no team hear of one that has room.
const Beat LIVE(+[](Session& session) {
  Team* team = own(session);
  if (!team || team->members.front().roleId != heroId(session) || team->isFull() || team->applies.size() >= APPLIES ||
      session.realm.now() < team->nextApply)
    return;
  team->nextApply = session.realm.now() + NEXT_APPLY;
  std::vector<const Person*> free;
  for (const auto& [id, person] : people())
    if (person.isOnline && !combatTeamOf(session.realm, id) && !isBlocked(session, id) &&
        !findBy(team->applies, &PersonRecord::roleId, id))
      free.push_back(&person);
  if (free.empty()) return;
  team->applies.push_back(*free[session.realm.random() % free.size()]);
  sendApplies(session);
});

const Welcome GREET(&sendOwn);

}  // namespace

bool CombatTeams::Team::isFull() const { return members.size() >= opCombatTeam::members; }
CombatTeamMember* CombatTeams::Team::member(int64_t player) {
  return findBy(members, &CombatTeamMember::roleId, player);
}

CombatTeams::Team* combatTeamOf(Realm& realm, int64_t player) {
  for (Team& team : combatTeams(realm).teams)
    if (team.member(player)) return &team;
  return nullptr;
}

void addTeamGifts(Session& session, std::map<int, int>& gifts) {
  Team* team = own(session);
  if (!team) return;
  growBond(session, *team);
  int bond = 0, vip = INT32_MAX;
  for (const CombatTeamMember& member : team->members) {
    bond += member.jiban;
    vip = std::min(vip, member.VipLevel);
  }
  const auto give = [&](const BondSkill& skill) {
    for (const auto& [attribute, value] : attributePairs(skill.attributes)) gifts[attribute] += value;
  };
  for (const BondSkill& skill : tableRows<BondSkill>(CombatTeamFetterConfig))
    if (bond >= skill.fetter) give(skill);
  for (const BondSkill& skill : tableRows<BondSkill>(CombatTeamVipConfig))
    if (team->isFull() && vip == skill.fetter) give(skill);
}

}  // namespace realm
