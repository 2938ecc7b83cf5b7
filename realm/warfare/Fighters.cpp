// The heroes in the tournaments: they sign up, bet, get ready and fight.

#include "game/net/Team.h"
#include "game/net/Warfare.h"
#include "realm/ByBeat.h"
#include "realm/Every.h"
#include "realm/calendar/Calendar.h"
#include "realm/deal/NpcShop.h"
#include "realm/fight/Fight.h"
#include "realm/fight/League.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/mail/Mail.h"
#include "realm/map/Map.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "realm/team/Teams.h"
#include "realm/warfare/Tournament.h"

namespace realm {
namespace {

using op = ConfigWuDou;
constexpr WarfareKind KINDS[] = {WARFARE_SOLO, WARFARE_TEAM, WARFARE_GLOBAL};

// While he is connected.
struct Watch {
  explicit Watch(Session&) {}
  struct {
    bool watches = false;  // he has looked at it
    WarfareState told;
  } of[WARFARE_KINDS];
};

// Other players are asked before their captain signs them up.
struct Consent {
  explicit Consent(Session&) {}
  int64_t captain = 0;        // who waits for the hero's answer
  std::vector<int64_t> team;  // that the hero himself would like to sign up
  std::set<int64_t> agreed;   // those of it who take part
};
const Farewell GO(+[](Session& session) { tellAskers(session, {session.kept<Consent>().captain}); });

// Who waits for his matches cannot be elsewhere when they begin.
template <WarfareKind KIND>
void tellLeft(Session& session);
const Stay WAITS[]{{&tellLeft<WARFARE_SOLO>, true}, {&tellLeft<WARFARE_TEAM>, true}, {&tellLeft<WARFARE_GLOBAL>, true}};

int64_t sideOf(Session& session, WarfareKind kind) {  // 0: he takes no part
  const auto* entry = tournamentOf(session.realm, kind).entryOf(heroId(session));
  return entry ? entry->id() : 0;
}

// While the function is switched off for everybody, there is no tournament.
WarfareState stateOf(Session& session, WarfareKind kind) {
  constexpr const char* SWITCHES[] = {"wudou", "wudouTeam", "serverWudou"};
  WarfareState state = tournamentOf(session.realm, kind).state(session.realm);
  if (contains(session.part<Hero>().closedFunctions, SWITCHES[kind])) state.stage = QUXIAO;
  return state;
}

// --- what he is told

WarfareSide recordOf(Session& session, WarfareKind kind, int64_t id, int index = 0, bool ofLast = false) {
  WarfareSide side{.id = id, .index = index};
  if (!id) return side;
  const Tournament& tournament = tournamentOf(session.realm, kind);
  side.force = tournament.force(session.realm, id, ofLast);
  for (const Person& member : tournament.members(session.realm, id, ofLast))
    side.members.push_back({.id = member.roleId,
                            .name = member.roleName,
                            .body = member.body,
                            .level = member.level,
                            .vip = member.VipLevel});
  constexpr int SERVERS = 15;
  if (kind == WARFARE_GLOBAL) side.server = serverName(isStranger(id) ? 1 + int(id % SERVERS) : 0);
  return side;
}

const ByBeat<G2C_WUDOU_DETAIL> DETAIL(&G2C_WUDOU_DETAIL::kind);

void sendDetail(Session& session, WarfareKind kind) {
  Tournament& tournament = tournamentOf(session.realm, kind);
  const int64_t side = sideOf(session, kind);
  const WarfareState state = stateOf(session, kind);
  auto& watch = session.kept<Watch>().of[kind];
  watch.watches = true;
  watch.told = state;
  const auto& last = tournament.last().ranks;
  session.send(G2C_WUDOU_DETAIL{.kind = kind,
                                .state = state,
                                .applyCount = int32_t(tournament.sides(session.realm).size()),
                                .isApply = side != 0,
                                .isFailWar = side && state.stage == BISAI && !tournament.isIn(side),
                                .isInvited = side || tournamentOf(session.realm, WARFARE_SOLO).invites(heroId(session)),
                                .start = tournament.begins(),
                                .champion = recordOf(session, kind, last.empty() ? 0 : last.front(), 0, true)});
}

template <WarfareKind KIND>
void tellLeft(Session& session) {
  sendDetail(session, KIND);
}

void sendList(Session& session, WarfareKind kind, WarfareList what, const std::vector<int64_t>& sides) {
  constexpr size_t SHOWN = 100;
  G2C_WUDOU_LIST list{.kind = kind, .list = what};
  for (const int64_t side : sides)
    if (list.sides.size() < SHOWN && side)
      list.sides.push_back(recordOf(session, kind, side, int(list.sides.size()) + 1, what == WARFARE_RANKS));
  list.betPlayerId = tournamentOf(session.realm, kind).betOf(session.name);
  session.send(list);
}
void sendFavourites(Session& session, WarfareKind kind) {
  sendList(session, kind, WARFARE_FAVOURITES, tournamentOf(session.realm, kind).favourites(session.realm));
}
void sendApplied(Session& session, WarfareKind kind) {
  if (kind == WARFARE_GLOBAL) return sendFavourites(session, kind);
  sendList(session, kind, WARFARE_APPLIED, tournamentOf(session.realm, kind).sides(session.realm));
}
void sendRanks(Session& session, WarfareKind kind) {
  sendList(session, kind, WARFARE_RANKS, tournamentOf(session.realm, kind).last().ranks);
}

void sendFights(Session& session, WarfareKind kind) {
  const Tournament& tournament = tournamentOf(session.realm, kind);
  G2C_WUDOU_VIEDOLIST list{.kind = kind};
  const bool runs = tournament.state(session.realm).stage == BISAI;
  for (const auto& fight : runs ? tournament.fights() : tournament.last().fights)
    list.fights.push_back({.round = fight.round,
                           .vs = fight.game,
                           .left = recordOf(session, kind, fight.first, 0, !runs),
                           .right = recordOf(session, kind, fight.second, 0, !runs),
                           .leftWon = fight.firstWon,
                           .videoId = fight.videoId});
  session.send(list);
}

void sendPoint(Session& session, WarfareKind kind) {
  session.send(G2C_WUDOU_POINT{kind, int32_t(session.part<Bag>().money(pointsOf(kind)))});
}
const RegisterPurse SOLO_PURSE(WARFARE_SHOPS[WARFARE_SOLO],
                               {WUDOU_POINTS, [](Session& session) { sendPoint(session, WARFARE_SOLO); }});
const RegisterPurse TEAM_PURSE(WARFARE_SHOPS[WARFARE_TEAM],
                               {WUDOUTEAM_POINTS, [](Session& session) { sendPoint(session, WARFARE_TEAM); }});
const RegisterPurse SERVER_PURSE(WARFARE_SHOPS[WARFARE_GLOBAL],
                                 {WUDOUSERVER_POINTS, [](Session& session) { sendPoint(session, WARFARE_GLOBAL); }});

void sendPrepare(Session& session, WarfareKind kind) {
  Tournament& tournament = tournamentOf(session.realm, kind);
  const auto* entry = tournament.entryOf(heroId(session));
  const WarfareState state = stateOf(session, kind);
  if (!entry || state.stage != BISAI) return sendDetail(session, kind);
  lendLineup(session, kind == WARFARE_TEAM ? BattleQueueType::Champion : BattleQueueType::Common);
  G2C_WUDOU_PREPARE prepare{.kind = kind, .matchRound = state.round, .self = recordOf(session, kind, entry->id())};
  if (const auto* match = tournament.matchOf(entry->id())) {
    const bool isFirst = match->first == entry->id();
    prepare.target = recordOf(session, kind, tournament.opponentOf(entry->id()));
    prepare.myWinCount = isFirst ? match->won : match->lost;
    prepare.emWinCount = isFirst ? match->lost : match->won;
    prepare.isWait =
        prepare.target.id && !match->isDecided && session.realm.now() < state.begins() && !match->isWon(state.round);
  }
  // Those who live here take their time.
  const int64_t left = state.begins() - session.realm.now();
  const auto* rival = prepare.target.id ? tournament.entryOf(prepare.target.id) : nullptr;
  prepare.targetReady = rival ? rival->ready : prepare.target.id && left < 10 + prepare.target.id % 15;
  const auto* own = tournament.matchOf(entry->id());
  // He may wait for the next round, or have come when this game had begun.
  const int games = own && own->isWon(state.round) ? gamesOf(state.round) - state.game : left <= 0;
  prepare.leftTime = state.begins() + games * op::game;
  prepare.isReady = entry->ready;
  prepare.queue = session.part<Lineups>().of(BattleQueueType::Common).pets;
  for (const WoundedPet& pet : entry->wounds) prepare.tears.push_back(pet.told());
  session.send(prepare);
}

// --- before the matches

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

void signUp(Session& session, WarfareKind kind) {
  Tournament& tournament = tournamentOf(session.realm, kind);
  if (tournament.entryOf(heroId(session))) return;
  if (tournament.isFull()) return session.result(RESULT_WARFARE_FULL);
  const std::vector<Person> mates = kind == WARFARE_TEAM ? matesOf(session) : std::vector<Person>();
  std::vector<int64_t> members{heroId(session)};
  for (const Person& mate : mates) members.push_back(mate.roleId);
  if (kind == WARFARE_TEAM && !(maySignUpWith(session, mates) && areAgreed(session, members))) return;
  tournament.apply({.members = members});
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
  if (!team || team->members != captain->kept<Consent>().team) return session.result(RESULT_TEAM_TOO_LATE);
  captain->kept<Consent>().agreed.insert(heroId(session));
  if (stateOf(session, WARFARE_TEAM).stage != BAOMING) session.result(RESULT_WARFARE_TOO_LATE);
  apply(*captain, WARFARE_TEAM, false);
  if (sideOf(*captain, WARFARE_TEAM)) captain->result(RESULT_WARFARE_ALL_AGREED);
});

// A team has to be found first, and is no reason to call anybody.
ActivityCall callTo(Session& session, WarfareKind kind) {
  const WarfareState state = stateOf(session, kind);
  const int64_t side = sideOf(session, kind);
  if (state.stage != BAOMING)
    return {.waits = side && state.stage == BISAI && tournamentOf(session.realm, kind).isIn(side)};
  if (kind == WARFARE_GLOBAL) return {};                            // whoever is invited need not sign up
  const bool isFit = session.part<Hero>().level >= op::limitLevel;  // everybody may look at its row
  const bool isMissing = isFit && !side && !tournamentOf(session.realm, kind).isFull();
  return Calls::toSignUp(session, op::calendar, state.next, isMissing && (kind == WARFARE_SOLO || leadsTeam(session)));
}
// Both tournaments at home share a row of the calendar.
const Calls CALLS(
    op::calendar, +[](Session& session) {
      return ActivityCall{.waits = callTo(session, WARFARE_SOLO).waits || callTo(session, WARFARE_TEAM).waits};
    });
const Calls GLOBAL_CALLS(
    op::globalCalendar, +[](Session& session) { return callTo(session, WARFARE_GLOBAL); });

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

// --- the matches

void enter(Session& session, WarfareKind kind) {
  const WUDOU_STAGE stage = stateOf(session, kind).stage;
  const int64_t side = sideOf(session, kind);
  if (side && stage == QUXIAO) session.result(RESULT_WARFARE_OFF);
  const bool plays = stage == BISAI && tournamentOf(session.realm, kind).isIn(side);
  if (!plays || enterStay(session, WAITS[kind])) sendPrepare(session, kind);
}

void sendWounds(Session& session, WarfareKind kind) {
  if (isIn(session, WAITS[kind])) sendPrepare(session, kind);
}

void getReady(Session& session, WarfareKind kind, const std::vector<WarfarePet>* queue) {
  auto* entry = tournamentOf(session.realm, kind).entryOf(heroId(session));
  if (!entry) return;
  if (queue) {
    std::vector<int32_t> pets(PET_COUNT);
    for (const auto& [place, pet] : *queue) {
      const WoundedPet* tear = findBy(entry->wounds, &WoundedPet::entry, pet);
      if (place >= 1 && place <= int(PET_COUNT) && (!tear || tear->health > 0)) pets[size_t(place) - 1] = pet;
    }
    if (!entry->wounds.empty() && entry->before.pets.empty())
      entry->before = session.part<Lineups>().of(BattleQueueType::Common);
    chooseLineup(session, BattleQueueType::Common, pets);
  }
  entry->ready = true;
  sendPrepare(session, kind);
}

FightResult settle(Session& session, const BattleRecord& record, WarfareKind kind, const WarfareState& when,
                   const std::pair<int64_t, int64_t>& sides) {
  const int64_t self = sideOf(session, kind), other = self == sides.first ? sides.second : sides.first;
  tournamentOf(session.realm, kind).note(session.realm, self, when, record);
  afterFight(session).push_back([kind](Session& player) { sendPrepare(player, kind); });
  if (kind != WARFARE_TEAM) return leagueResult(record, 0, 0);
  FightResult result;  // the winners first
  for (const int64_t side : record.winner() == FIGHT_LEFT ? std::array{self, other} : std::array{other, self})
    for (const Person& member : tournamentOf(session.realm, WARFARE_TEAM).members(session.realm, side))
      result.wudouList.push_back({.roleId = member.roleId,
                                  .name = member.roleName,
                                  .head = member.body,
                                  .level = member.level,
                                  .power = member.combateForce});
  return result;
}

// Those of a side who are there.
std::vector<Session*> watchersOf(Realm& realm, WarfareKind kind, int64_t side) {
  std::vector<Session*> there;
  const auto* entry = tournamentOf(realm, kind).entryOf(side);
  for (const int64_t member : entry ? entry->members : std::vector<int64_t>())
    if (Session* player = sessionOf(realm, member); player && isIn(*player, WAITS[kind])) there.push_back(player);
  return there;
}

// His own games begin before his eyes. All players of both sides who are there watch one battle; the first of a side
// leads it, and commands when nobody else watches.
void fight(Session& session, WarfareKind kind, const WarfareState& state) {
  Realm& realm = session.realm;
  const Tournament& tournament = tournamentOf(realm, kind);
  const int64_t side = sideOf(session, kind), other = tournament.opponentOf(side);
  const auto* match = tournament.matchOf(side);
  if (!match || !other || match->isDecided || match->isWon(state.round)) return;
  const std::vector<Session*> own = watchersOf(realm, kind, side), rivals = watchersOf(realm, kind, other);
  if (own.empty() || own.front() != &session || own.size() < rivals.size()) return;  // somebody else begins it
  const auto isUnderWay = [](Session* player) { return isInBattle(*player); };
  if (std::ranges::any_of(own, isUnderWay) || std::ranges::any_of(rivals, isUnderWay)) return;
  BattleRecord record = tournament.muster(realm, side, heroId(session));
  if (!hasPets(record)) return;
  oppose(record, tournament.muster(realm, other, rivals.empty() ? other : heroId(*rivals.front())));
  const Settle result = noting(&settle, kind, state, std::pair(side, other));
  for (size_t i = 0; i < own.size(); ++i) {
    Session* rival = i < rivals.size() ? rivals[i] : nullptr;
    if (rival || own.size() == 1)
      beginFight(*own[i], rival, record, result, state.next);
    else
      beginFight(*own[i], record, result, state.next);
  }
}

// He takes part, and has to come now.
bool isAwaited(Session& session, WarfareKind kind, const WarfareState& state) {
  constexpr int64_t ON_HIS_WAY = 60;  // seconds
  const bool isNear = state.stage == BAOMINGJIESHU && state.next - session.realm.now() <= ON_HIS_WAY;
  const int64_t side = isNear || state.stage == BISAI ? sideOf(session, kind) : 0;
  return side && tournamentOf(session.realm, kind).isIn(side);
}

const Beat LIVE(+[](Session& session) {
  constexpr int64_t LATE = 3, NEWS_EVERY = 5;  // seconds; the first: behind the beginning of a game
  Watch& watch = session.kept<Watch>();
  for (const WarfareKind kind : KINDS) {
    auto& [watches, told] = watch.of[kind];
    const WarfareState state = stateOf(session, kind);
    if (isAwaited(session, kind, state) &&
        isNewTo(session, RESULT_WARFARE_BEGINS, kind, tournamentOf(session.realm, kind).begins()))
      session.result(RESULT_WARFARE_BEGINS);
    const WarfareState before = std::exchange(told, state);
    if (watches && (before.stage != state.stage || before.round != state.round)) sendDetail(session, kind);
    if (!isIn(session, WAITS[kind])) continue;
    if (state.stage != BISAI) {
      leaveStay(session, WAITS[kind]);
      continue;
    }
    const int64_t begun = session.realm.now() - state.begins();
    if (begun >= 0 && begun < LATE) fight(session, kind, state);
    if (isFighting(session)) continue;
    if (before != state || isTimeFor(session, NEWS_EVERY)) sendPrepare(session, kind);
    if (!tournamentOf(session.realm, kind).isIn(sideOf(session, kind))) leaveStay(session, WAITS[kind]);
  }
});

const RegisterTeamActivity TOGETHER({.state = ConfigTeamStatus::ACTIVITY_TEAMWARFARE,
                                     .room = &WAITS[WARFARE_TEAM],
                                     .queue = BattleQueueType::Champion,
                                     .reached = [](Session&) { return 0; },
                                     .begin =
                                         [](Session& session) {
                                           enter(session, WARFARE_TEAM);
                                           if (isIn(session, WAITS[WARFARE_TEAM]))
                                             getReady(session, WARFARE_TEAM, nullptr);
                                         },
                                     .refusal =
                                         [](Session& session) {
                                           const int64_t side = sideOf(session, WARFARE_TEAM);
                                           const bool isIn =
                                               side && tournamentOf(session.realm, WARFARE_TEAM).isIn(side);
                                           return isIn ? 0 : RESULT_WARFARE_TOO_LATE;
                                         }});

// --- what the client asks for

template <WarfareKind KIND, void (*DO)(Session&, WarfareKind)>
void in(Session& session) {
  DO(session, KIND);
}
const Asked<C2G_WUDOU_QUERY_STAGE, C2G_WUDOU_QUERY_DETAIL> SOLO_DETAIL(&in<WARFARE_SOLO, &sendDetail>);
const Asked<C2G_WUDOU_QUERY_APPLYLIST> SOLO_APPLIED(&in<WARFARE_SOLO, &sendApplied>);
const Asked<C2G_WUDOU_QUERY_PLAYER> SOLO_FAVOURITES(&in<WARFARE_SOLO, &sendFavourites>);
const Asked<C2G_WUDOU_GET_PREPARE> SOLO_ENTER(&in<WARFARE_SOLO, &enter>);
const Asked<C2G_WUDOU_VIEDOLIST> SOLO_FIGHTS(&in<WARFARE_SOLO, &sendFights>);
const Asked<C2G_WUDOU_RANKLIST> SOLO_RANKS(&in<WARFARE_SOLO, &sendRanks>);
const Asked<C2G_WUDOU_QUERY_POINT> SOLO_POINT(&in<WARFARE_SOLO, &sendPoint>);
const Asked<C2G_WUDOUTEAM_QUERY_STAGE, C2G_WUDOUTEAM_QUERY_DETAIL> TEAM_DETAIL(&in<WARFARE_TEAM, &sendDetail>);
const Asked<C2G_WUDOUTEAM_QUERY_APPLYLIST> TEAM_APPLIED(&in<WARFARE_TEAM, &sendApplied>);
const Asked<C2G_WUDOUTEAM_QUERY_PLAYER> TEAM_FAVOURITES(&in<WARFARE_TEAM, &sendFavourites>);
const Asked<C2G_WUDOUTEAM_GET_PREPARE> TEAM_ENTER(&in<WARFARE_TEAM, &enter>);
const Asked<C2G_WUDOUTEAM_QUERY_HPRP> TEAM_WOUNDS(&in<WARFARE_TEAM, &sendWounds>);
const Asked<C2G_WUDOUTEAM_VIEDOLIST> TEAM_FIGHTS(&in<WARFARE_TEAM, &sendFights>);
const Asked<C2G_WUDOUTEAM_RANKLIST> TEAM_RANKS(&in<WARFARE_TEAM, &sendRanks>);
const Asked<C2G_WUDOUTEAM_QUERY_POINT> TEAM_POINT(&in<WARFARE_TEAM, &sendPoint>);
const Asked<C2G_WUDOUSERVER_QUERY_STAGE> GLOBAL_STAGE(&in<WARFARE_GLOBAL, &sendDetail>);
const Asked<C2G_WUDOUSERVER_QUERY_APPLYLIST> GLOBAL_APPLIED(&in<WARFARE_GLOBAL, &sendApplied>);
const Asked<C2G_WUDOUSERVER_GET_PREPARE> GLOBAL_ENTER(&in<WARFARE_GLOBAL, &enter>);
const Asked<C2G_WUDOUSERVER_VIEDOLIST> GLOBAL_FIGHTS(&in<WARFARE_GLOBAL, &sendFights>);
const Asked<C2G_WUDOUSERVER_RANKLIST> GLOBAL_RANKS(&in<WARFARE_GLOBAL, &sendRanks>);
const Asked<C2G_WUDOUSERVER_QUERY_POINT> GLOBAL_POINT(&in<WARFARE_GLOBAL, &sendPoint>);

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
const Answer READY(+[](Session& session, const C2G_WUDOU_SET_READY& message) {
  getReady(session, WARFARE_SOLO, &message.queue);
});
const Answer READY_GLOBAL(+[](Session& session, const C2G_WUDOUSERVER_SET_READY& message) {
  getReady(session, WARFARE_GLOBAL, &message.queue);
});
const Answer READY_TEAM(+[](Session& session, const C2G_WUDOUTEAM_SET_READY& message) {
  if (message.ready) getReady(session, WARFARE_TEAM, nullptr);
});

const Answer JOURNEY(+[](Session& session, const C2G_CENTERSERVER_WUDOU&) {  // this realm plays host itself
  const int64_t side = sideOf(session, WARFARE_GLOBAL);
  const Tournament& tournament = tournamentOf(session.realm, WARFARE_GLOBAL);
  if (!side) return session.result(RESULT_WARFARE_UNINVITED);
  if (tournament.state(session.realm).stage == BISAI && !tournament.isIn(side))
    return session.result(RESULT_WARFARE_OUT);
  session.send(G2C_CENTERSERVER_WUDOU{});
});

}  // namespace
}  // namespace realm
