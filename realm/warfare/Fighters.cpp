// The heroes in the tournaments: what they are told, and how they get ready and fight.

#include "realm/warfare/Fighters.h"

#include "realm/ByBeat.h"
#include "realm/Every.h"
#include "realm/deal/NpcShop.h"
#include "realm/fight/Fight.h"
#include "realm/fight/League.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/map/Map.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "realm/team/Teams.h"

namespace realm {
namespace {

using op = ConfigWuDou;
constexpr WarfareKind KINDS[] = {WARFARE_SOLO, WARFARE_TEAM, WARFARE_GLOBAL};

// What a player has looked at, and was told, since he connected.
struct Watch {
  explicit Watch(Session&) {}
  struct {
    bool watches = false;  // he has looked at it
    WarfareState told;
  } of[WARFARE_KINDS];
};

// Who waits for his matches cannot be elsewhere when they begin.
template <WarfareKind KIND>
void tellLeft(Session& session);
// Looked up as `WAITS[kind]`, so the order must follow the values of WarfareKind.
const Stay WAITS[]{{&tellLeft<WARFARE_SOLO>, true}, {&tellLeft<WARFARE_TEAM>, true}, {&tellLeft<WARFARE_GLOBAL>, true}};

// --- what he is told

WarfareSide recordOf(Session& session, WarfareKind kind, int64_t id, int index = 0, bool ofLast = false) {
  // An id of 0 stands for nobody and yields a side with nothing but its index. With `ofLast`,
  // force and members are those of the last tournament, not of the present one.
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
  // A stranger gets a server from 1 to 15 out of his id, so he keeps the same one in every list: a
  // remainder of 2 makes it server 3. Whoever is no stranger has 0.
  if (kind == WARFARE_GLOBAL) side.server = serverName(isStranger(id) ? 1 + int(id % SERVERS) : 0);
  return side;
}

const ByBeat<G2C_WUDOU_DETAIL> DETAIL(&G2C_WUDOU_DETAIL::kind);

template <WarfareKind KIND>
void tellLeft(Session& session) {
  // `sendDetail` also notes the state as told, so the next beat does not repeat it.
  sendDetail(session, KIND);
}

void sendList(Session& session, WarfareKind kind, WarfareList what, const std::vector<int64_t>& sides) {
  // Empty sides are skipped and do not count towards the limit. The index follows the list as
  // sent, not the source: of 7, 0, 9 the 7 gets 1 and the 9 gets 2.
  constexpr size_t SHOWN = 100;
  G2C_WUDOU_LIST list{.kind = kind, .list = what};
  for (const int64_t side : sides)
    if (list.sides.size() < SHOWN && side)
      list.sides.push_back(recordOf(session, kind, side, int(list.sides.size()) + 1, what == WARFARE_RANKS));
  list.betPlayerId = tournamentOf(session.realm, kind).betOf(session.name);
  session.send(list);
}
void sendApplied(Session& session, WarfareKind kind) {
  // The tournament across servers answers this request with its favourites instead of those who
  // applied.
  if (kind == WARFARE_GLOBAL) return sendFavourites(session, kind);
  sendList(session, kind, WARFARE_APPLIED, tournamentOf(session.realm, kind).sides(session.realm));
}
void sendRanks(Session& session, WarfareKind kind) {
  sendList(session, kind, WARFARE_RANKS, tournamentOf(session.realm, kind).last().ranks);
}

void sendFights(Session& session, WarfareKind kind) {
  const Tournament& tournament = tournamentOf(session.realm, kind);
  G2C_WUDOU_VIEDOLIST list{.kind = kind};
  // Outside the matches the fights of the last tournament are shown. The same flag goes to
  // `recordOf`, so that force and members come from the tournament in which the fight took place.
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
// Each tournament has a shop and points of its own, so each purse names the kind whose balance it
// sends.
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
  // Callers need not check the stage: without an entry, or outside the matches, the detail goes
  // out instead.
  if (!entry || state.stage != BISAI) return sendDetail(session, kind);
  lendLineup(session, kind == WARFARE_TEAM ? BattleQueueType::Champion : BattleQueueType::Common);
  G2C_WUDOU_PREPARE prepare{.kind = kind, .matchRound = state.round, .self = recordOf(session, kind, entry->id())};
  const auto* match = tournament.matchOf(entry->id());
  // Without a match the target keeps the id 0, and what follows takes that as no opponent.
  if (match) {
    const int64_t other = match->opponentOf(entry->id());
    prepare.target = recordOf(session, kind, other);
    prepare.myWinCount = match->wonBy(entry->id());
    prepare.emWinCount = match->wonBy(other);
    // He waits only for an opponent who exists, before the game begins, and while neither the
    // match nor this round is settled.
    prepare.isWait =
        prepare.target.id && !match->isDecided && session.realm.now() < state.begins() && !match->isWon(state.round);
  }
  // Those who live here take their time.
  const int64_t left = state.begins() - session.realm.now();
  const auto* rival = prepare.target.id ? tournament.entryOf(prepare.target.id) : nullptr;
  // A rival with an entry shows his own flag. Any other seems to get ready between 10 and 24
  // seconds before the game, depending on his id: with a remainder of 4, once fewer than 14
  // seconds are left.
  prepare.targetReady = rival ? rival->ready : prepare.target.id && left < 10 + prepare.target.id % 15;
  // He may wait for the next round, or have come when this game had begun.
  const int games = match && match->isWon(state.round) ? gamesOf(state.round) - state.game : left <= 0;
  // A point in time, not a span, in spite of its name.
  prepare.leftTime = state.begins() + games * op::game;
  prepare.isReady = entry->ready;
  prepare.queue = session.part<Lineups>().of(BattleQueueType::Common).pets;
  // The entry holds the wounds of all its members, so only those of this hero's pets are picked.
  for (const WoundedPet& pet : entry->wounds)
    if (pet.is(heroId(session), pet.entry)) prepare.tears.push_back(pet.told());
  session.send(prepare);
}

// --- the matches

void enter(Session& session, WarfareKind kind) {
  const WUDOU_STAGE stage = stateOf(session, kind).stage;
  const int64_t side = sideOf(session, kind);
  // Only someone with an entry hears that it is off.
  if (side && stage == QUXIAO) session.result(RESULT_WARFARE_OFF);
  const bool plays = stage == BISAI && tournamentOf(session.realm, kind).isIn(side);
  // Who still plays must get into the waiting room first; if that fails, nothing more is sent
  // here. Everybody else goes straight to `sendPrepare`, which falls back to the detail where
  // there is nothing to prepare.
  if (!plays || enterStay(session, WAITS[kind])) sendPrepare(session, kind);
}

void sendWounds(Session& session, WarfareKind kind) {
  if (isIn(session, WAITS[kind])) sendPrepare(session, kind);
}

// Without a queue the lineup stays as it is, and only the flag is set.
void getReady(Session& session, WarfareKind kind, const std::vector<WarfarePet>* queue) {
  auto* entry = tournamentOf(session.realm, kind).entryOf(heroId(session));
  if (!entry) return;
  if (queue) {
    // Places count from 1, so place 3 fills `pets[2]`. A place out of range or a fallen pet is
    // passed over, and what nobody fills stays 0.
    std::vector<int32_t> pets(PET_COUNT);
    for (const auto& [place, pet] : *queue)
      if (place >= 1 && place <= int(PET_COUNT) && !hasFallen(entry->wounds, heroId(session), pet))
        pets[size_t(place) - 1] = pet;
    // Must come before `chooseLineup`, which replaces this lineup. It is kept once, at the first
    // change after a wound; later changes find it filled and leave it alone.
    if (!entry->wounds.empty() && entry->before.pets.empty())
      entry->before = session.part<Lineups>().of(BattleQueueType::Common);
    chooseLineup(session, BattleQueueType::Common, pets);
  }
  entry->ready = true;
  sendPrepare(session, kind);
}

FightResult settleWarfareFight(Session& session, const BattleRecord& record, WarfareKind kind, const WarfareState& when,
                               const std::pair<int64_t, int64_t>& sides) {
  // The bound pair is the same for both sides, so each player finds out which of the two is his.
  const int64_t self = sideOf(session, kind), other = self == sides.first ? sides.second : sides.first;
  // Noted before anything is sent, so the preparation that follows the fight already shows the new
  // score.
  tournamentOf(session.realm, kind).note(session.realm, self, when, record);
  afterFight(session).push_back([kind](Session& player) { sendPrepare(player, kind); });
  if (kind != WARFARE_TEAM) return leagueResult(record, 0, 0);
  FightResult result;  // the winners first
  // The left of the record counts as this player's own side.
  for (const int64_t side : record.winner() == FIGHT_LEFT ? std::array{self, other} : std::array{other, self})
    for (const Person& member : tournamentOf(session.realm, WARFARE_TEAM).members(session.realm, side))
      result.wudouList.push_back({.roleId = member.roleId,
                                  .name = member.roleName,
                                  .head = member.body,
                                  .level = member.level,
                                  .power = member.combateForce});
  return result;
}

// The players of a side who have come to the tournament.
std::vector<Session*> watchersOf(Realm& realm, WarfareKind kind, int64_t side) {
  // Keeps the order of the entry's members, on which `fight` relies: the first one here leads.
  // Without an entry the list is empty.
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
  // Nothing to begin without an opponent, or when the match or this round is already settled.
  if (!match || !other || match->isDecided || match->isWon(state.round)) return;
  const std::vector<Session*> own = watchersOf(realm, kind, side), rivals = watchersOf(realm, kind, other);
  // One player begins the battle for all: the first of the side with more people here. With 2
  // against 3 it is the first of the three. With equal numbers either leader may, and the check
  // below stops the second.
  if (own.empty() || own.front() != &session || own.size() < rivals.size()) return;  // somebody else begins it
  const auto isUnderWay = [](Session* player) { return isInBattle(*player); };
  if (std::ranges::any_of(own, isUnderWay) || std::ranges::any_of(rivals, isUnderWay)) return;
  BattleRecord record = tournament.muster(realm, side, heroId(session));
  if (!hasPets(record)) return;
  // With no rival here, the other side is mustered under its own id instead of a leader's.
  oppose(record, tournament.muster(realm, other, rivals.empty() ? other : heroId(*rivals.front())));
  // The state at the beginning goes along, so the result is noted for this game even if the round
  // has moved on by then.
  const Settle result = noting(&settleWarfareFight, kind, state, std::pair(side, other));
  // The own side is never the smaller one here, so each rival gets a partner. With 3 against 2
  // there are two pairs, and the third watches alone.
  for (size_t i = 0; i < own.size(); ++i) {
    Session* rival = i < rivals.size() ? rivals[i] : nullptr;
    // A player who is alone takes this call too, with a null rival; the other one is for surplus
    // watchers.
    if (rival || own.size() == 1)
      beginFight(*own[i], rival, record, result, state.next);
    else
      beginFight(*own[i], record, result, state.next);
  }
}

// Whether the hero takes part and has to come now.
bool isAwaited(Session& session, WarfareKind kind, const WarfareState& state) {
  constexpr int64_t ON_HIS_WAY = 60;  // seconds
  // Before the matches he is called only in the last minute of the stage that precedes them. In
  // other stages the side stays 0 and nobody is awaited.
  const bool isNear = state.stage == BAOMINGJIESHU && state.next - session.realm.now() <= ON_HIS_WAY;
  const int64_t side = isNear || state.stage == BISAI ? sideOf(session, kind) : 0;
  return side && tournamentOf(session.realm, kind).hasGames(side);
}

const Beat LIVE(+[](Session& session) {
  constexpr int64_t LATE = 3, NEWS_EVERY = 5;  // seconds; the first: behind the beginning of a game
  Watch& watch = session.kept<Watch>();
  for (const WarfareKind kind : KINDS) {
    auto& [watches, told] = watch.of[kind];
    const WarfareState state = stateOf(session, kind);
    // The start of the tournament is part of the key, so he is called once for each tournament and
    // kind.
    if (isAwaited(session, kind, state) &&
        isNewTo(session, RESULT_WARFARE_BEGINS, kind, tournamentOf(session.realm, kind).begins()))
      session.result(kind == WARFARE_TEAM ? RESULT_WARFARE_TEAM_BEGINS : RESULT_WARFARE_BEGINS);
    // The old state is taken out before `sendDetail` can overwrite `told`; it is compared again
    // further down.
    const WarfareState before = std::exchange(told, state);
    if (watches && (before.stage != state.stage || before.round != state.round)) sendDetail(session, kind);
    if (!isIn(session, WAITS[kind])) continue;
    // The waiting room is only for the time of the matches.
    if (state.stage != BISAI) {
      leaveStay(session, WAITS[kind]);
      continue;
    }
    const int64_t begun = session.realm.now() - state.begins();
    // A beat may miss the exact second, so a game can still begin 0, 1 or 2 seconds after its
    // time, but not 3.
    if (begun >= 0 && begun < LATE) fight(session, kind, state);
    // During a battle he is neither sent news nor put out of the room.
    if (isFighting(session)) continue;
    // A change of state is told at once, otherwise the news comes every five seconds.
    if (before != state || isTimeFor(session, NEWS_EVERY)) sendPrepare(session, kind);
    // Comes after the news, so whoever is out sees the last result before he leaves.
    if (!tournamentOf(session.realm, kind).hasGames(sideOf(session, kind))) leaveStay(session, WAITS[kind]);
  }
});

const RegisterTeamActivity TOGETHER({.state = ConfigTeamStatus::ACTIVITY_TEAMWARFARE,
                                     .room = &WAITS[WARFARE_TEAM],
                                     .queue = BattleQueueType::Champion,
                                     .reached = [](Session&) { return 0; },
                                     .begin =
                                         [](Session& session) {
                                           enter(session, WARFARE_TEAM);
                                           // Entering can fail, so only those who got into the
                                           // room are marked as ready.
                                           if (isIn(session, WAITS[WARFARE_TEAM]))
                                             getReady(session, WARFARE_TEAM, nullptr);
                                         },
                                     .refusal =
                                         [](Session& session) {
                                           const int64_t side = sideOf(session, WARFARE_TEAM);
                                           // The team must still be in the tournament; 0 means no
                                           // refusal.
                                           const bool isIn =
                                               side && tournamentOf(session.realm, WARFARE_TEAM).isIn(side);
                                           return isIn ? 0 : RESULT_WARFARE_TOO_LATE;
                                         }});

// --- what the client asks for

template <WarfareKind KIND, void (*DO)(Session&, WarfareKind)>
void in(Session& session) {
  // `Asked` takes a handler with the session alone, so kind and action are fixed as template
  // arguments.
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

const Answer READY(+[](Session& session, const C2G_WUDOU_SET_READY& message) {
  getReady(session, WARFARE_SOLO, &message.queue);
});
const Answer READY_GLOBAL(+[](Session& session, const C2G_WUDOUSERVER_SET_READY& message) {
  getReady(session, WARFARE_GLOBAL, &message.queue);
});
// No queue comes with this one, so the team's lineup is left untouched.
const Answer READY_TEAM(+[](Session& session, const C2G_WUDOUTEAM_SET_READY& message) {
  if (message.ready) getReady(session, WARFARE_TEAM, nullptr);
});

const Answer JOURNEY(+[](Session& session, const C2G_CENTERSERVER_WUDOU&) {  // this realm plays host itself
  const int64_t side = sideOf(session, WARFARE_GLOBAL);
  const Tournament& tournament = tournamentOf(session.realm, WARFARE_GLOBAL);
  // An entry is needed at any stage. Once the matches run, it must also still be in; before that
  // every entry may go.
  if (!side) return session.result(RESULT_WARFARE_UNINVITED);
  if (tournament.state(session.realm).stage == BISAI && !tournament.isIn(side))
    return session.result(RESULT_WARFARE_OUT);
  session.send(G2C_CENTERSERVER_WUDOU{});
});

}  // namespace

int64_t sideOf(Session& session, WarfareKind kind) {
  const auto* entry = tournamentOf(session.realm, kind).entryOf(heroId(session));
  // In the team tournament this is the id of the entry, not of the hero. 0 means he does not take
  // part.
  return entry ? entry->id() : 0;
}

// While the function is switched off for everybody, there is no tournament.
WarfareState stateOf(Session& session, WarfareKind kind) {
  // Looked up by kind, so the order must follow WarfareKind.
  constexpr const char* SWITCHES[] = {"wudou", "wudouTeam", "serverWudou"};
  WarfareState state = tournamentOf(session.realm, kind).state(session.realm);
  // Only the stage is replaced; the round and the times stay those of the tournament.
  if (contains(session.part<Hero>().closedFunctions, SWITCHES[kind])) state.stage = QUXIAO;
  return state;
}

void sendDetail(Session& session, WarfareKind kind) {
  Tournament& tournament = tournamentOf(session.realm, kind);
  const int64_t side = sideOf(session, kind);
  const WarfareState state = stateOf(session, kind);
  auto& watch = session.kept<Watch>().of[kind];
  // From now on `LIVE` sends the detail by itself when stage or round changes. Noting the state as
  // told keeps it from sending this one twice.
  watch.watches = true;
  watch.told = state;
  const auto& last = tournament.last().ranks;
  // He counts as beaten only with an entry that is out while matches run. The invitation is asked
  // of the solo tournament, whatever the kind. If there are no last ranks, the champion is id 0,
  // an empty side.
  session.send(G2C_WUDOU_DETAIL{.kind = kind,
                                .state = state,
                                .applyCount = int32_t(tournament.sides(session.realm).size()),
                                .isApply = side != 0,
                                .isFailWar = side && state.stage == BISAI && !tournament.isIn(side),
                                .isInvited = side || tournamentOf(session.realm, WARFARE_SOLO).invites(heroId(session)),
                                .start = tournament.begins(),
                                .champion = recordOf(session, kind, last.empty() ? 0 : last.front(), 0, true)});
}

void sendFavourites(Session& session, WarfareKind kind) {
  sendList(session, kind, WARFARE_FAVOURITES, tournamentOf(session.realm, kind).favourites(session.realm));
}
}  // namespace realm
