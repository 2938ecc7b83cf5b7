/*
 * Keeps the teams of heroes and residents, and the bond that strengthens their gear. Whoever
 * stands first among the members leads, so the lead changes by reordering them. Players come in
 * through enter, which takes them out of any other team, and go through leave, which may delete
 * the team. Requests wait in applies and invitations in invited; a resident's answer comes later
 * as a Reply, which checks everything anew. After a change announce sends the members their team
 * again. Pointers to a team last only until teams are added or removed.
 */
#include "realm/bonds/CombatTeams.h"

#include <algorithm>
#include <set>

#include "engine/core/Text.h"
#include "game/net/CombatTeam.h"
#include "game/net/Login.h"
#include "realm/ByBeat.h"
#include "realm/Corrected.h"
#include "realm/aims/Deeds.h"
#include "realm/fight/Gifts.h"
#include "realm/friend/Friends.h"
#include "realm/legion/LegionHall.h"
#include "realm/people/Absence.h"
#include "realm/people/Gone.h"
#include "realm/people/Heroes.h"
#include "realm/people/Leaders.h"
#include "realm/people/Replies.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/Bonds.h"

namespace realm {
namespace {

using Team = CombatTeams::Team;

constexpr int64_t FIRST_APPLY = 3, NEXT_APPLY = 90;  // seconds
constexpr size_t APPLIES = 2;                        // that wait at a time

struct TeamRow {
  std::string name;
  engine::Value members;
  FIELDS(name, members)
};

const std::vector<TeamRow>& settled() { return tableRows<TeamRow>("Bonds/teams.csv"); }  // without any hero

const Corrected APPLIED(+[](CombatTeams& all, int64_t now) {
  for (Team& team : all.teams) noLater(team.nextApply, now + NEXT_APPLY);
});

// A member who is gone stays until he is put out, for his part in the bond is theirs, too. But he leads nobody.
const LetsGo LEADERS_AND_APPLICANTS(+[](CombatTeams& all, const LetsGo::IsGone& isGone) {
  for (Team& team : all.teams) {
    for (auto* ids : {&team.applies, &team.invited}) std::erase_if(*ids, isGone);
    // A resident is passed over here, so the lead goes only to a hero who is still there.
    const auto mayLead = [&](const CombatTeams::Member& member) { return !isGone(member.id) && !livesHere(member.id); };
    // Asked first, because a team without members has no leader to look at.
    const bool isEmpty = team.members.empty();  // as older realms have kept some
    if (!isEmpty && isGone(team.leader())) handOnLead(team.members, mayLead);
  }
});

CombatTeams& combatTeams(Realm& realm) {
  CombatTeams& all = realm.common().part<CombatTeams>();
  // The last id also tells whether the settled teams have been made. They take the ids from 1 on,
  // which isFounded relies on.
  if (all.lastId) return all;
  for (const TeamRow& row : settled()) {
    Team team{.id = ++all.lastId, .name = row.name};
    for (const engine::Value& id : row.members.items()) team.members.push_back({id.whole()});
    all.teams.push_back(std::move(team));
  }
  return all;
}
Team* own(Session& session) { return combatTeamOf(session.realm, heroId(session)); }
Team* led(Session& session) {  // by the hero; else he is told that it takes a leader
  Team* team = own(session);
  // A hero without a team gets no message, only one who is in a team but does not lead it.
  if (team && team->leader() == heroId(session)) return team;
  if (team) session.result(RESULT_CORPS_NOT_LEADER);
  return nullptr;
}

// --- the bond between members

// How many battles of the hero his team has heard of. What counts in a day is his, whatever team he is in.
struct SharedBattles {
  static constexpr auto NAME = "sharedBattles";
  int32_t counted = 0, today = 0;
  int64_t day = 0;
  FIELDS(counted, today, day)
};

// Each battle that the hero has won since he came brings all of them closer together.
void growBond(Session& session, Team& team) {
  SharedBattles& shared = session.part<SharedBattles>();
  // This is the hero's total, so only the difference to what was counted before is new.
  const int won = amountOf(session, "battle");
  // The new day has to be noticed before the limit is worked out, or yesterday's battles would
  // still use it up.
  if (session.realm.isNewDay(shared.day)) shared.today = 0;
  // Say the limit is 10, 50 battles are won, 42 were counted and 6 count today: 8 are new, but
  // only 4 fit. The other 4 are lost, since counted is already 50.
  const int counts = std::min(won - std::exchange(shared.counted, won), opCombatTeam::bondsADay - shared.today);
  shared.today += counts;
  // Every member gains the same, also those who are away, so the sum for the team grows by counts
  // times its size. A second call without new battles adds nothing.
  for (CombatTeams::Member& member : team.members) member.jiban += counts;
}

// --- what players see

const ByBeat<G2C_COMBATTEAM_MEMBERS, G2C_COMBATTEAM_APPLY_LIST> OF_OTHERS;

CombatTeamMember seen(Session& session, const Team& team, const CombatTeams::Member& member) {
  CombatTeamMember record;
  const auto person = personOf(session.realm, member.id);  // whoever is gone can still be put out
  static_cast<PersonRecord&>(record) = *person;
  record.playerFactionId = person->faction;
  // The player's own record comes from his session, which knows him best.
  if (member.id == heroId(session)) static_cast<PersonRecord&>(record) = heroRecord(session);
  // The position is worked out from the address, so member has to be a reference into team.members
  // and not a copy. The leader gets 1.
  record.playerTeamPos = int(&member - team.members.data()) + 1;
  record.jiban = member.jiban;
  const Legion* legion = valueAt(legions(), record.playerFactionId);
  const auto posts = legion ? membersOf(session, *legion) : std::vector<LegionMember>();
  const LegionMember* post = findBy(posts, &LegionMember::roleId, member.id);
  // 0 stands for no post, whether he has no legion or is not found in it.
  record.playerFactionPos = post ? post->job : 0;
  return record;
}

void sendMembers(Session& session) {
  G2C_COMBATTEAM_MEMBERS message;
  if (Team* team = own(session)) {
    // New battles are added before the list is made, so the bond in it is up to date.
    growBond(session, *team);
    message.teamName = team->name;
    for (const CombatTeams::Member& member : team->members) message.memberList.push_back(seen(session, *team, member));
  }
  // Goes out without a team as well. The empty message clears what the player saw before.
  session.send(message);
}

void sendApplies(Session& session) {
  G2C_COMBATTEAM_APPLY_LIST list;
  // Applicants whose person cannot be found are left out, though their ids stay in the list.
  if (const Team* team = own(session))
    for (const int64_t id : team->applies)
      if (const auto person = personOf(session.realm, id)) list.applyList.push_back(*person);
  session.send(list);
}

// All members read who would like to join, though only the leader answers.
void tellOfApplies(Realm& realm, const Team& team) {
  for (const CombatTeams::Member& member : team.members)
    if (Session* player = sessionOf(realm, member.id)) sendApplies(*player);
}

void sendOwn(Session& session) {
  const Team* team = own(session);
  // Team ids begin at 1, so 0 can mean that he is in none.
  tellOfHero(session, "corpsId", team ? team->id : 0);
  sendMembers(session);
  sendApplies(session);
}

// Tells every hero who is in the team, and one who is not any more.
void announce(Session& session, const Team* team, int64_t gone = 0) {
  for (Session* player : session.realm.players) {
    const int64_t id = heroId(*player);
    // Without a team only the one who is gone is told. The team is compared by its address, so it
    // has to be the one in the realm and not a copy.
    if (id != gone && (!team || own(*player) != team)) continue;
    sendOwn(*player);
    player->send(G2C_COMBATTEAM_UPDATE{});
  }
}

void tellMembers(Session& session, const Team& team, int result, int64_t whom) {
  if (const auto person = personOf(session.realm, whom))
    for (const CombatTeams::Member& member : team.members)
      tellHero(session.realm, member.id, result, {person->roleName});
}

// --- who is in a team

const Gated<C2G_COMBATTEAM_CREATE, C2G_COMBATTEAM_JOIN> GATE(opCombatTeam::function);

void enter(Session& session, Team& team, int64_t player) {
  // This goes through the new team as well, so his request or invitation there is cleared in the
  // same way.
  for (Team& other : combatTeams(session.realm).teams) {
    std::erase(other.invited, player);
    std::erase_if(other.members, [player](const CombatTeams::Member& member) { return member.id == player; });
    if (std::erase(other.applies, player)) tellOfApplies(session.realm, other);
  }
  // Comes before he is added, so that he does not read about himself.
  tellMembers(session, team, RESULT_CORPS_JOINED, player);
  team.members.push_back({player});
  // Battles from before he came do not count for this team. If he has won 120, the next one that
  // counts is the 121st. What he used up of the day's limit stays.
  visitHero(session.realm, player,
            [](Session& hero) { hero.part<SharedBattles>().counted = amountOf(hero, "battle"); });
  announce(session, &team);
}

auto isPlayed(Realm& realm) {
  return [&realm](const CombatTeams::Member& member) { return isPlayer(realm, member.id); };
}

// The settled teams were made first. With 20 rows in the table, ids from 21 on belong to heroes,
// so the number of rows must stay what it was when the realm began.
bool isFounded(const Team& team) { return team.id > int(settled().size()); }

// A team that a hero has founded ends with its last player: its others are free for the next one.
void endDeserted(Realm& realm) {
  // Settled teams may do without players, but not without members. Erasing moves the teams behind,
  // so pointers to teams are void afterwards.
  std::erase_if(combatTeams(realm).teams, [&](const Team& team) {
    return team.members.empty() || (isFounded(team) && std::ranges::none_of(team.members, isPlayed(realm)));
  });
}

// Whether somebody is in a team that he would not leave for another one. A resident leaves one that a hero has founded
// when all its players have been away for a month.
bool isTaken(Realm& realm, int64_t player) {
  const Team* team = combatTeamOf(realm, player);
  // A hero is taken in any team he is in, and a resident in a settled one. In a founded team one
  // player who was there within the month is enough to hold the resident.
  return team && (!livesHere(player) || !isFounded(*team) ||
                  std::ranges::any_of(team->members, [&](const CombatTeams::Member& member) {
                    return !livesHere(member.id) && !isGone(realm, member.id, A_MONTH);
                  }));
}

// When the leader leaves, the next player leads the team, if there is one.
void leave(Session& session, int64_t player) {
  // The player must be in a team, for the result is used without a check.
  Team* team = combatTeamOf(session.realm, player);
  // Only the id outlasts endDeserted, which may erase this team or move it; it is looked up again
  // below.
  const int id = team->id;
  // Has to be asked before he is erased, since afterwards somebody else stands first.
  const bool hasLed = team->leader() == player;
  std::erase_if(team->members, [&](const CombatTeams::Member& member) { return member.id == player; });
  endDeserted(session.realm);
  team = findBy(combatTeams(session.realm).teams, &Team::id, id);
  // The team has ended with him, so nobody but him needs to hear of it.
  if (!team) return announce(session, team, player);
  // Erasing him has put the next member first, who may be a resident. A founded team that is still
  // here has a player to lead it.
  if (hasLed) handOnLead(team->members, isPlayed(session.realm));
  announce(session, team, player);
  tellMembers(session, *team, RESULT_CORPS_EXPELLED, player);
  if (hasLed) tellMembers(session, *team, RESULT_CORPS_LEADS, team->leader());
}

const Answer CREATE(+[](Session& session, const C2G_COMBATTEAM_CREATE& message) {
  CombatTeams& all = combatTeams(session.realm);
  // A hero who is in a team already gets no answer and founds nothing.
  if (own(session)) return;
  const std::string name(trimmed(message.teamName));
  if (engine::countSigns(name) > size_t(opCombatTeam::nameLimit))
    return session.result(RESULT_CORPS_NAME_LONG, {std::to_string(opCombatTeam::nameLimit)});
  // The rules for names are shared with others, so their reasons are put into the words for teams
  // here. Reasons not listed give the general message.
  if (const char* fault = nameRules().nameFault(name, opCombatTeam::nameLimit)) {
    const std::string_view why = fault;
    return session.result(why == "LOGIN_NAME_UNSEEN"  ? RESULT_CORPS_NAME_UNSEEN
                          : why == "LOGIN_NAME_MIXED" ? RESULT_CORPS_NAME_MIXED
                          : why == "LOGIN_NAME_CFM2"  ? RESULT_CORPS_NAME_DIGITS
                                                      : RESULT_NAME_BAD);
  }
  // A name is taken even if it only looks like that of another team.
  if (std::ranges::any_of(all.teams, [&](const Team& team) { return looksLike(team.name, name); }))
    return session.result(RESULT_CORPS_NAME_TAKEN);
  // The team begins empty, and enter adds the founder, who thereby stands first and leads. The
  // first resident may ask after 3 seconds instead of 90.
  Team& team =
      all.teams.emplace_back(Team{.id = ++all.lastId, .name = name, .nextApply = session.realm.now() + FIRST_APPLY});
  session.result(RESULT_CORPS_FOUNDED, {team.name});
  enter(session, team, heroId(session));
});

void sendTeams(Session& session) {
  G2C_COMBATTEAM_ALL list;
  for (const Team& team : combatTeams(session.realm).teams)
    if (const auto leader = personOf(session.realm, team.leader()))
      list.teamList.push_back({team.id, int32_t(team.members.size()), team.name, *leader});
  // Within the open and the full teams the order stays as it was.
  std::ranges::stable_partition(list.teamList, [](const CombatTeamRecord& team) {  // those with a free place
    return size_t(team.teamMemberCount) < opCombatTeam::members;
  });
  session.send(list);
}

const Asked<C2G_COMBATTEAM_QUERY_ALL> ALL(&sendTeams);
const Asked<C2G_COMBATTEAM_QUERY_MEMBERS> MEMBERS(&sendMembers);
const Asked<C2G_COMBATTEAM_APPLY_LIST> APPLIES_(&sendApplies);

void welcome(Session& session, Team& team) {
  enter(session, team, heroId(session));
  session.result(RESULT_CORPS_ENTERED, {team.name});
}

// The teams that have asked the player since he came, and wait for his answer.
struct Invitations {
  // These last only as long as the session, while the invited of a team are kept with the realm.
  explicit Invitations(Session&) {}
  std::set<int32_t> open;
};
const Farewell GO(+[](Session& session) {
  // A set, so that a leader is told once even if several entries lead to him.
  std::set<int64_t> leaders;
  for (const Team& team : combatTeams(session.realm).teams)
    if (session.kept<Invitations>().open.contains(team.id)) leaders.insert(team.leader());
  tellAskers(session, leaders);
});

// Whoever lives here and leads takes the hero in.
const Reply ENTRY(
    "squadEntry", +[](Session& session, const Question& question) {
      // Time has passed since the request. The team may have ended, filled up or got a player as
      // leader, or the hero may have found another one.
      Team* asked = findBy(combatTeams(session.realm).teams, &Team::id, int32_t(question.about));
      if (own(session)) return;
      if (!asked) return session.result(RESULT_CORPS_GONE);
      // Without the request, or with a player in the lead, this answer no longer holds and is
      // dropped without a word.
      if (!contains(asked->applies, heroId(session)) || !livesHere(asked->leader())) return;
      asked->isFull() ? session.result(RESULT_CORPS_FULL) : welcome(session, *asked);
    });

// A leader who is a player looks through the requests himself.
const Answer JOIN(+[](Session& session, const C2G_COMBATTEAM_JOIN& message) {
  // Whatever comes of it, the invitation counts as answered.
  session.kept<Invitations>().open.erase(message.teamId);
  Team* team = findBy(combatTeams(session.realm).teams, &Team::id, message.teamId);
  if (own(session)) return;
  if (!team) {
    session.result(RESULT_CORPS_GONE);
    return sendTeams(session);
  }
  if (team->isFull()) return session.result(RESULT_CORPS_FULL);
  // An invitation already is the leader's consent, so the hero enters at once and does not have to
  // ask.
  if (contains(team->invited, heroId(session))) return welcome(session, *team);
  if (isBlockedBy(session, team->leader())) return session.result(RESULT_CORPS_DECLINED, {team->name});
  session.result(RESULT_CORPS_ASKED, {team->name});
  // Asking again neither adds a second request nor tells the team once more.
  const bool isNew = !contains(team->applies, heroId(session));
  if (isNew) team->applies.push_back(heroId(session));
  // A player who leads answers through DEAL. For a resident the request has to be in applies
  // already, as ENTRY looks for it there.
  if (!livesHere(team->leader())) return isNew ? announce(session, team) : void();
  ENTRY.to(session, {.about = message.teamId});
});

const Answer DEAL(+[](Session& session, const C2G_COMBATTEAM_DEAL& message) {
  Team* team = led(session);
  if (!team) return;
  // The leader has seen an old list, so he gets the present one instead of an error.
  if (!contains(team->applies, message.playerId)) return sendApplies(session);
  // Returns before the request is erased, so he can still accept it when a place is free.
  if (message.result && team->isFull()) return session.result(RESULT_CORPS_FULL);
  std::erase(team->applies, message.playerId);
  const auto player = personOf(session.realm, message.playerId);
  if (!message.result) tellHero(session.realm, message.playerId, RESULT_CORPS_DECLINED, {team->name});
  if (message.result && player) {
    // The applicant may have joined another team while he waited. Then his request is gone here,
    // and only the leader is told.
    const bool taken = isTaken(session.realm, player->roleId);
    if (!taken) {
      enter(session, *team, player->roleId);
      tellHero(session.realm, player->roleId, RESULT_CORPS_ENTERED, {team->name});
    }
    if (taken) session.result(RESULT_CORPS_TAKEN, {player->roleName});
  }
  tellOfApplies(session.realm, *team);
});

const Reply INVITED(
    "squadInvitation", +[](Session& session, const Question& question) {
      Team* joined = own(session);
      const auto person = personOf(session.realm, question.whom);
      // By the time of the answer the hero may have left the team or given up the lead; then
      // nobody comes.
      const bool leads = joined && joined->id == question.about && joined->leader() == heroId(session);
      if (!person || !leads || joined->member(question.whom)) return;
      if (joined->isFull()) return session.result(RESULT_CORPS_FULL);
      if (isTaken(session.realm, question.whom)) return session.result(RESULT_CORPS_TAKEN, {person->roleName});
      if (isBlocked(session, question.whom)) return session.result(RESULT_CORPS_REFUSED, {person->roleName});
      enter(session, *joined, question.whom);
    });

// Those who live here come after a moment. The hero of another account is asked, and finds the team open for him.
const Answer INVITE(+[](Session& session, const C2G_COMBATTEAM_INVITE& message) {
  Team* team = led(session);
  const auto person = personOf(session.realm, message.playerId);
  // led has already told him why, so nothing more is said.
  if (!team) return;
  if (!person) return session.result(RESULT_NO_SUCH_PLAYER);
  if (refuseBlocked(session, *person)) return;
  if (team->isFull()) return session.result(RESULT_CORPS_FULL);
  if (!person->isOnline) return session.result(RESULT_CORPS_OFFLINE, {person->roleName});
  if (isTaken(session.realm, person->roleId)) return session.result(RESULT_CORPS_TAKEN, {person->roleName});
  // Only the hero of a player has a session. Residents pass on to INVITED below.
  if (Session* other = sessionOf(session.realm, person->roleId)) {
    if (!isFuncOpen(*other, opCombatTeam::function)) return session.result(RESULT_CORPS_NOT_YET, {person->roleName});
    if (isBlockedBy(session, person->roleId)) return session.result(RESULT_CORPS_REFUSED, {person->roleName});
    const bool isInvited = contains(team->invited, person->roleId);
    // The insert stands first, so it happens in any case. Only an invitation that is open in this
    // session and known to the team counts as asked; after a new login it is sent again.
    const bool isAsked = !other->kept<Invitations>().open.insert(team->id).second && isInvited;
    session.result(isAsked ? RESULT_MARRY_PART_ASKED : RESULT_CORPS_INVITED, {person->roleName});
    if (isAsked) return;
    // Kept with the team, so JOIN lets him in even if he answers after his next login.
    if (!isInvited) team->invited.push_back(person->roleId);
    return other->send(G2C_COMBATTEAM_INVITED{team->id, team->name, session.part<Hero>().name});
  }
  INVITED.to(session, {.whom = person->roleId, .about = team->id});
});

const Answer DECLINE(+[](Session& session, const C2G_COMBATTEAM_DECLINE& message) {
  session.kept<Invitations>().open.erase(message.teamId);
  Team* team = findBy(combatTeams(session.realm).teams, &Team::id, message.teamId);
  // Without an invitation there is nothing to decline, and the leader hears nothing.
  if (!team || !std::erase(team->invited, heroId(session))) return;
  if (Session* leader = sessionOf(session.realm, team->leader()))
    leader->result(RESULT_CORPS_REFUSED, {session.part<Hero>().name});
});

const Answer QUIT(+[](Session& session, const C2G_COMBATTEAM_QUIT&) {
  const Team* team = own(session);
  if (!team) return;
  // Sent before he leaves, while the team and its name are sure to exist.
  session.result(RESULT_CORPS_LEFT, {team->name});
  leave(session, heroId(session));
});

// Whether the hero leads the team of that other member; else he is told why not.
bool mayDecideOn(Session& session, int64_t player) {
  Team* team = led(session);
  if (team && player == heroId(session)) session.result(RESULT_CORPS_OWN);
  // Somebody who is not in the team is refused without a message. After true, own and member find
  // what they look for.
  return team && player != heroId(session) && team->member(player);
}

const Answer ABDICATE(+[](Session& session, const C2G_COMBATTEAM_ABDICATE& message) {
  if (!mayDecideOn(session, message.playerId)) return;
  Team& team = *own(session);
  // Whole members change places, so each keeps his bond, and the former leader gets the other's
  // position.
  std::swap(team.members.front(), *team.member(message.playerId));
  announce(session, &team);
  tellMembers(session, team, RESULT_CORPS_LEADS, message.playerId);
});

const Answer EXPEL(+[](Session& session, const C2G_COMBATTEAM_EXPEL& message) {
  if (!mayDecideOn(session, message.playerId)) return;
  tellHero(session.realm, message.playerId, RESULT_CORPS_LOST, {own(session)->name});
  leave(session, message.playerId);
});

// While the hero is there, nobody of his team waits for a leader who stays away.
void replaceAbsentLeader(Session& session, Team& team) {
  const auto isAbsent = [&](int64_t player) { return isGone(session.realm, player, DAYS_OF_LEADERS); };
  const auto mayLead = [&](const CombatTeams::Member& member) {
    // Only a player who was there lately himself may follow, or the lead would soon have to move
    // again.
    return isPlayed(session.realm)(member) && !isAbsent(member.id);
  };
  // If nobody can follow, the absent leader stays.
  if (!isAbsent(team.leader()) || !handOnLead(team.members, mayLead)) return;
  announce(session, &team);
  tellMembers(session, team, RESULT_CORPS_LEADS, team.leader());
}

// Whoever is free hears of a team that has room.
const Beat LIVE(+[](Session& session) {
  Team* team = own(session);
  if (team) replaceAbsentLeader(session, *team);
  // Runs for the leader alone, so a team gets its requests once and not for each member who is
  // there.
  if (!team || team->leader() != heroId(session) || team->isFull() || team->applies.size() >= APPLIES) return;
  const int64_t now = session.realm.now();
  if (now < team->nextApply) return;
  // Set before anybody is looked for, so a search without success waits 90 seconds, too.
  team->nextApply = now + NEXT_APPLY;
  // Whoever is taken or has asked already is passed over, so nobody is listed twice.
  const int64_t asker = anyAsker(session, [&](const Person& person) {
    return !isTaken(session.realm, person.roleId) && !contains(team->applies, person.roleId);
  });
  if (!asker) return;
  team->applies.push_back(asker);
  tellOfApplies(session.realm, *team);
});

const Gift GIFT(+[](Session& session, int, GearValues& gear) {
  Team* team = own(session);
  if (!team) return;
  // Battles just won count for this gear already.
  growBond(session, *team);
  // Starts above any level, so the first member sets it. Levels 3, 5 and 2 give 2.
  int bond = 0, vip = INT32_MAX;
  for (const CombatTeams::Member& member : team->members) {
    bond += member.jiban;
    vip = std::min(vip, personOf(session.realm, member.id)->VipLevel);
  }
  // All steps that are reached add up: a bond of 250 gets those at 100 and 200, but not the one at
  // 300.
  for (const BondSkill& skill : tableRows<BondSkill>(CombatTeamFetterConfig))
    if (bond >= skill.fetter) gear.add(skill.attributes);
  // Here only the row that equals the lowest level counts, and only in a full team. Lower rows are
  // not added to it.
  for (const BondSkill& skill : tableRows<BondSkill>(CombatTeamVipConfig))
    if (team->isFull() && vip == skill.fetter) gear.add(skill.attributes);
});

const Welcome GREET([](Session& session) {
  // Comes before sendOwn, so the hero is not shown a team that ends here.
  endDeserted(session.realm);  // older realms have kept them
  sendOwn(session);
});

}  // namespace

bool CombatTeams::Team::isFull() const { return members.size() >= opCombatTeam::members; }
CombatTeams::Member* CombatTeams::Team::member(int64_t player) { return findBy(members, &Member::id, player); }

// enter keeps a player in one team at most, so the first match is the only one. The pointer is
// void once teams are added or erased.
CombatTeams::Team* combatTeamOf(Realm& realm, int64_t player) {
  for (Team& team : combatTeams(realm).teams)
    if (team.member(player)) return &team;
  return nullptr;
}

}  // namespace realm
