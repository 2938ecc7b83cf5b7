// Before the matches of a tournament: heroes sign up, ask their team, and bet.

#include "game/net/Team.h"
#include "realm/calendar/Calendar.h"
#include "realm/friend/Room.h"
#include "realm/item/Bag.h"
#include "realm/mail/Mail.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "realm/team/Teams.h"
#include "realm/warfare/Fighters.h"

namespace realm {
namespace {

using op = ConfigWuDou;

// Other players are asked before their captain signs them up.
struct Consent {
  explicit Consent(Session&) {}
  int64_t captain = 0;        // who waits for the hero's answer
  std::vector<int64_t> team;  // that the hero himself would like to sign up
  std::set<int64_t> agreed;   // those of it who take part
};
const Farewell GO(+[](Session& session) { tellAskers(session, {session.kept<Consent>().captain}); });

// The whole side goes with the hero: its other members may be elsewhere, and look for another team.
void withdraw(Session& session, WarfareKind kind, const Tournament::Entry& side) {
  std::vector<int64_t> others = side.members;
  std::erase(others, heroId(session));
  tournamentOf(session.realm, kind).withdraw(side.id());
  const std::string& name = session.part<Hero>().name;
  for (const int64_t id : others) {
    const std::string account = accountOf(session.realm, id);
    if (account.empty()) continue;  // somebody who lives here
    if (Session* player = sessionOf(session.realm, account)) {
      player->result(RESULT_WARFARE_WITHDRAWN, {name});
      sendDetail(*player, kind);
    } else {
      sendMail(session.realm, account, MAIL_WARFARE_WITHDRAWN, {name});
    }
  }
}

// Whether all players of his team take part; else those are asked who have not said so. Who lives here follows him.
bool areAgreed(Session& captain, const std::vector<int64_t>& members) {
  Consent& own = captain.kept<Consent>();
  if (becomes(own.team, members)) own.agreed.clear();
  bool areAll = true;
  for (const int64_t id : members) {
    if (livesHere(id) || id == heroId(captain) || own.agreed.contains(id)) continue;
    areAll = false;
    if (captain.realm.heard != &captain) continue;  // a mate has agreed, and the yes of the others may be under way
    Session* mate = sessionOf(captain.realm, id);
    captain.result(mate ? RESULT_WARFARE_ASKED : RESULT_TEAM_OFFLINE, {personOf(captain.realm, id)->roleName});
    if (!mate) continue;
    mate->kept<Consent>().captain = heroId(captain);
    // Also when this member has been asked: that question has ended if he has left the team since. Else his client asks
    // him once.
    mate->send(G2C_WUDOUTEAM_CONSENT{heroId(captain), captain.part<Hero>().name});
  }
  return areAll;
}

void cancel(Session& session, WarfareKind kind) {
  constexpr int64_t TO_FIND_OTHERS = 3600;  // seconds
  const auto* own = tournamentOf(session.realm, kind).entryOf(heroId(session));
  if (!own) return;
  const bool isLate = stateOf(session, kind).next - session.realm.now() < TO_FIND_OTHERS;
  if (own->id() != heroId(session) && (isLate || isMate(session, own->id())))
    return session.result(isLate ? RESULT_WARFARE_LAST_HOUR : RESULT_WARFARE_CAPTAIN);
  withdraw(session, kind, *own);
}

// Whether the hero can sign up with these mates; else he is told why not.
bool maySignUpWith(Session& session, const std::vector<Person>& mates) {
  if (!leadsTeam(session) || mates.size() + 1 != TEAM_SIZE) return session.result(RESULT_WARFARE_TEAM), false;
  for (const Person& mate : mates) {
    if (tournamentOf(session.realm, WARFARE_TEAM).entryOf(mate.roleId))
      return session.result(RESULT_WARFARE_MATE), false;
    if (!livesHere(mate.roleId) && mate.level < op::limitLevel)
      return session.result(RESULT_WARFARE_MATE_LEVEL, {mate.roleName}), false;
  }
  return true;
}

// A side of the largest crowd leaves a full tournament to the hero, and all of it read why.
void makeRoom(Session& session, WarfareKind kind) {
  Tournament& tournament = tournamentOf(session.realm, kind);
  const Tournament::Entry side = *tournament.whoMakesRoom(session);
  tournament.withdraw(side.id());
  for (const int64_t id : side.members) {
    tellHero(session.realm, id, RESULT_WARFARE_CROWD, {});
    if (Session* player = sessionOf(session.realm, id)) sendDetail(*player, kind);
  }
}

void signUp(Session& session, WarfareKind kind) {
  Tournament& tournament = tournamentOf(session.realm, kind);
  if (tournament.entryOf(heroId(session))) return;
  if (!tournament.hasRoom(session)) return session.result(RESULT_WARFARE_FULL);
  const std::vector<Person> mates = kind == WARFARE_TEAM ? matesOf(session) : std::vector<Person>();
  std::vector<int64_t> members{heroId(session)};
  for (const Person& mate : mates) members.push_back(mate.roleId);
  if (kind == WARFARE_TEAM && !(maySignUpWith(session, mates) && areAgreed(session, members))) return;
  if (tournament.isFull()) makeRoom(session, kind);
  tournament.apply({.members = members, .origin = originOf(session)});
  session.kept<Consent>().team.clear();  // for the next one the captain asks again
  for (const Person& mate : mates)
    if (Session* player = sessionOf(session.realm, mate.roleId)) {
      player->result(RESULT_WARFARE_SIGNED_UP, {session.part<Hero>().name});
      sendDetail(*player, kind);
    }
}

void apply(Session& session, WarfareKind kind, bool withdraws) {
  if (stateOf(session, kind).stage != BAOMING)
    session.result(RESULT_WARFARE_TOO_LATE);
  else if (session.part<Hero>().level < op::limitLevel)
    session.result(RESULT_WARFARE_LEVEL);
  else
    withdraws ? cancel(session, kind) : signUp(session, kind);
  sendDetail(session, kind);
}

// By the time of a yes others may be in the team, or sign-up may be over.
const Answer CONSENT(+[](Session& session, const C2G_WUDOUTEAM_CONSENT& message) {
  int64_t& asked = session.kept<Consent>().captain;
  if (!asked || asked != message.captain) return message.agrees ? session.result(RESULT_REQUEST_GONE) : void();
  Session* captain = sessionOf(session.realm, std::exchange(asked, 0));
  if (!message.agrees) return captain ? captain->result(RESULT_WARFARE_DECLINED, {session.part<Hero>().name}) : void();
  const Team* team = captain ? teamOf(*captain) : nullptr;
  if (!team || team->members != captain->kept<Consent>().team) return session.result(RESULT_REQUEST_GONE);
  captain->kept<Consent>().agreed.insert(heroId(session));
  if (stateOf(session, WARFARE_TEAM).stage != BAOMING) session.result(RESULT_WARFARE_TOO_LATE);
  apply(*captain, WARFARE_TEAM, false);
  if (sideOf(*captain, WARFARE_TEAM)) captain->result(RESULT_WARFARE_ALL_AGREED);
});

// Nobody is called to a tournament of teams before he leads a team.
ActivityCall callTo(Session& session, WarfareKind kind) {
  const WarfareState state = stateOf(session, kind);
  const int64_t side = sideOf(session, kind);
  if (state.stage != BAOMING)
    return {.waits = side && state.stage == BISAI && tournamentOf(session.realm, kind).hasGames(side)};
  if (kind == WARFARE_GLOBAL) return {};                            // whoever is invited need not sign up
  const bool isFit = session.part<Hero>().level >= op::limitLevel;  // everybody may look at its row
  const bool isMissing = isFit && !side && tournamentOf(session.realm, kind).hasRoom(session);
  return Calls::toSignUp(session, op::calendar, state.next, isMissing && (kind == WARFARE_SOLO || leadsTeam(session)));
}
bool isFought(Session& session, WarfareKind kind) { return stateOf(session, kind).stage == BISAI; }
// Both tournaments at home share a row of the calendar.
const Calls CALLS(
    op::calendar,
    +[](Session& session) {
      const ActivityCall solo = callTo(session, WARFARE_SOLO);
      return solo.waits ? solo : callTo(session, WARFARE_TEAM);
    },
    +[](Session& session) { return isFought(session, WARFARE_SOLO) || isFought(session, WARFARE_TEAM); });
const Calls GLOBAL_CALLS(
    op::globalCalendar, +[](Session& session) { return callTo(session, WARFARE_GLOBAL); },
    +[](Session& session) { return isFought(session, WARFARE_GLOBAL); });

void bet(Session& session, WarfareKind kind, int64_t side) {
  Tournament& tournament = tournamentOf(session.realm, kind);
  if (stateOf(session, kind).stage != BAOMINGJIESHU) return session.result(RESULT_WARFARE_NO_BETS);
  if (!contains(tournament.favourites(session.realm), side)) return;
  if (const int64_t own = tournament.betOf(session.name)) {
    if (own != side) session.result(RESULT_WARFARE_HAS_BET);  // a second tap asks for what he has
    return;
  }
  if (!pay(session, {.coins = op::stake})) return;
  tournament.bet(session.name, side);
  session.result(RESULT_WARFARE_BET);
  sendFavourites(session, kind);
}

const Answer APPLY(+[](Session& session, const C2G_WUDOU_APPLY& message) {
  apply(session, WARFARE_SOLO, message.isApply);
});
const Answer APPLY_TEAM(+[](Session& session, const C2G_WUDOUTEAM_APPLY& message) {
  apply(session, WARFARE_TEAM, message.isApply);
});
const Answer BET(+[](Session& session, const C2G_WUDOU_BET_PLAYER& message) {
  bet(session, WARFARE_SOLO, message.roleId);
});
const Answer BET_TEAM(+[](Session& session, const C2G_WUDOUTEAM_BET_PLAYER& message) {
  bet(session, WARFARE_TEAM, message.roleId);
});
const Answer BET_GLOBAL(+[](Session& session, const C2G_WUDOUSERVER_BET_PLAYER& message) {
  bet(session, WARFARE_GLOBAL, message.roleId);
});

}  // namespace
}  // namespace realm
