// The heroes in the tournaments: they sign up, bet, get ready and fight.

#include <algorithm>

#include "game/net/Team.h"
#include "game/net/Warfare.h"
#include "realm/deal/NpcShop.h"
#include "realm/fight/Fight.h"
#include "realm/fight/League.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "realm/team/Team.h"
#include "realm/warfare/Tournament.h"

namespace realm {
namespace {

using op = ConfigWuDou;
constexpr WarfareKind KINDS[] = {WARFARE_SOLO, WARFARE_TEAM, WARFARE_GLOBAL};

// While he is connected.
struct Watch {
  explicit Watch(Session&) {}
  struct {
    bool watches = false, inside = false;  // has looked at it; waits for his matches
    WarfareState told;
  } of[WARFARE_KINDS];
  WarfareKind fights = WARFARE_SOLO;  // the battle under way
  WarfareState when;
};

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

WarfareSide recordOf(Session& session, WarfareKind kind, int64_t id, int index = 0) {
  WarfareSide side{.id = id, .index = index};
  if (!id) return side;
  for (const Person& member : tournamentOf(session.realm, kind).members(session.realm, id)) {
    side.force += member.combateForce;
    side.members.push_back({member.roleId, member.roleName, member.body, member.level, member.VipLevel});
  }
  constexpr int SERVERS = 15;
  if (kind == WARFARE_GLOBAL) side.server = serverName(isStranger(id) ? 1 + int(id % SERVERS) : 0);
  return side;
}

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
                                .isInvited = side || tournamentOf(session.realm, WARFARE_SOLO).hadHero(heroId(session)),
                                .start = tournament.begins(),
                                .champion = recordOf(session, kind, last.empty() ? 0 : last.front())});
}

void sendList(Session& session, WarfareKind kind, WarfareList what, const std::vector<int64_t>& sides) {
  constexpr size_t SHOWN = 100;
  G2C_WUDOU_LIST list{.kind = kind, .list = what};
  for (const int64_t side : sides)
    if (list.sides.size() < SHOWN && side)
      list.sides.push_back(recordOf(session, kind, side, int(list.sides.size()) + 1));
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
                           .left = recordOf(session, kind, fight.first),
                           .right = recordOf(session, kind, fight.second),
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
  lendLineup(session, BattleQueueType::Warfare);
  G2C_WUDOU_PREPARE prepare{.kind = kind, .matchRound = state.round, .self = recordOf(session, kind, entry->id())};
  if (const auto* match = tournament.matchOf(entry->id())) {
    const bool isFirst = match->first == entry->id();
    const int needed = gamesOf(state.round) / 2 + 1;
    prepare.target = recordOf(session, kind, tournament.opponentOf(entry->id()));
    prepare.myWinCount = isFirst ? match->won : match->lost;
    prepare.emWinCount = isFirst ? match->lost : match->won;
    prepare.isWait = prepare.target.id && !match->isDecided && session.realm.now() < state.begins() &&
                     match->won < needed && match->lost < needed;
  }
  // The others take their time.
  const int64_t left = state.begins() - session.realm.now();
  prepare.targetReady = prepare.target.id && left < 10 + prepare.target.id % 15;
  prepare.leftTime = state.begins();
  prepare.isReady = entry->ready;
  prepare.queue = session.part<Lineups>().of(BattleQueueType::Warfare).pets;
  for (const WoundedPet& pet : entry->wounds) prepare.tears.push_back({pet.entry, pet.health});
  session.send(prepare);
}

// --- before the matches

void apply(Session& session, WarfareKind kind, bool withdraws) {
  Tournament& tournament = tournamentOf(session.realm, kind);
  const auto refuse = [&](int why) {
    session.result(why);
    sendDetail(session, kind);
  };
  if (stateOf(session, kind).stage != BAOMING) return refuse(RESULT_WARFARE_TOO_LATE);
  if (session.part<Hero>().level < op::limitLevel) return refuse(RESULT_WARFARE_LEVEL);
  const auto* own = tournament.entryOf(heroId(session));
  if (withdraws) {
    if (own && own->id() != heroId(session)) return refuse(RESULT_WARFARE_CAPTAIN);
    tournament.withdraw(heroId(session));
  } else if (!own) {
    Tournament::Entry entry{.members = {heroId(session)}};
    if (kind == WARFARE_TEAM) {
      const std::vector<Person> mates = matesOf(session);
      if (!leadsTeam(session) || mates.size() + 1 != TEAM_SIZE) return refuse(RESULT_WARFARE_TEAM);
      for (const Person& mate : mates) {
        if (tournament.entryOf(mate.roleId)) return refuse(RESULT_WARFARE_MATE);
        entry.members.push_back(mate.roleId);
      }
    }
    tournament.apply(std::move(entry));
  }
  sendDetail(session, kind);
}

void bet(Session& session, WarfareKind kind, int64_t side) {
  Tournament& tournament = tournamentOf(session.realm, kind);
  if (stateOf(session, kind).stage != BAOMINGJIESHU) return session.result(RESULT_WARFARE_NO_BETS);
  if (!contains(tournament.favourites(session.realm), side)) return;
  if (const int64_t own = tournament.betOf(session.name)) {
    if (own != side) session.result(RESULT_WARFARE_HAS_BET);  // a second tap asks for what he has
    return;
  }
  if (!pay(session, 0, op::stake)) return;
  tournament.bet(session.name, side);
  session.result(RESULT_WARFARE_BET);
  sendFavourites(session, kind);
}

// --- the matches

void enter(Session& session, WarfareKind kind) {
  session.kept<Watch>().of[kind].inside = sideOf(session, kind) != 0;
  sendPrepare(session, kind);
}

void getReady(Session& session, WarfareKind kind, const std::vector<int32_t>* queue) {
  auto* entry = tournamentOf(session.realm, kind).entryOf(heroId(session));
  if (!entry) return;
  if (queue) {
    std::vector<int32_t> pets = placeable(session, *queue);
    for (int32_t& pet : pets) {
      const WoundedPet* tear = findBy(entry->wounds, &WoundedPet::entry, pet);
      if (tear && tear->health <= 0) pet = 0;
    }
    session.part<Lineups>().of(BattleQueueType::Warfare).pets = pets;
  }
  entry->ready = true;
  sendPrepare(session, kind);
}

FightResult settle(Session& session, const BattleRecord& record) {
  const Watch& watch = session.kept<Watch>();
  tournamentOf(session.realm, watch.fights).note(session.realm, sideOf(session, watch.fights), watch.when, record);
  afterFight(session).push_back([](Session& player) { sendPrepare(player, player.kept<Watch>().fights); });
  if (watch.fights != WARFARE_TEAM) return leagueResult(record, 0, 0);
  FightResult result;  // the winners first
  const int64_t self = sideOf(session, WARFARE_TEAM),
                other = tournamentOf(session.realm, WARFARE_TEAM).opponentOf(self);
  for (const int64_t side : record.winner() == FIGHT_LEFT ? std::array{self, other} : std::array{other, self})
    for (const Person& member : tournamentOf(session.realm, WARFARE_TEAM).members(session.realm, side))
      result.wudouList.push_back({member.roleId, member.roleName, member.body, member.level, member.combateForce, 0});
  return result;
}

// The first of a team who is there fights for all.
bool fightsFor(Session& session, WarfareKind kind, const Tournament::Entry& entry) {
  for (const int64_t member : entry.members)
    if (Session* player = sessionOf(session.realm, member); player && player->kept<Watch>().of[kind].inside)
      return player == &session;
  return false;
}

// His own games begin before his eyes. Two heroes leave theirs to their pets.
void fight(Session& session, WarfareKind kind, const WarfareState& state) {
  Tournament& tournament = tournamentOf(session.realm, kind);
  const auto* entry = tournament.entryOf(heroId(session));
  if (!entry || !fightsFor(session, kind, *entry)) return;
  const auto* match = tournament.matchOf(entry->id());
  const int64_t other = tournament.opponentOf(entry->id());
  const int needed = gamesOf(state.round) / 2 + 1;
  if (!match || !other || !accountOf(session.realm, other).empty() || match->isDecided || match->won == needed ||
      match->lost == needed)
    return;
  const bool isTeam = kind == WARFARE_TEAM;
  if (isTeam && matesOf(session).size() + 1 != TEAM_SIZE) return;
  BattleRecord record = isTeam ? musterTeam(session, FIGHT_TYPE_WUDOUTEAM, BattleQueueType::Champion)
                               : musterHero(session, FIGHT_TYPE_WUDOU, BattleQueueType::Warfare);
  bringWounds(record, entry->wounds);
  if (std::ranges::none_of(record.fighters, [](const BattleFighter& f) { return f.type == OBJECT_TYPE_PET; })) return;
  musterPerson(record, FIGHT_RIGHT, tournament.fighter(session.realm, other));
  Watch& watch = session.kept<Watch>();
  watch.fights = kind;
  watch.when = state;
  beginFight(session, std::move(record), &settle, state.next);
}

const Beat LIVE(+[](Session& session) {
  constexpr int64_t LATE = 3;  // seconds behind the beginning of a game
  Watch& watch = session.kept<Watch>();
  for (const WarfareKind kind : KINDS) {
    auto& [watches, inside, told] = watch.of[kind];
    const WarfareState state = stateOf(session, kind);
    if ((watches || inside) && told.stage != state.stage) sendDetail(session, kind);
    if (state.stage != BISAI) inside = false;
    if (!inside) continue;
    const int64_t begun = session.realm.now() - state.begins();
    if (begun >= 0 && begun < LATE && watch.when != state) fight(session, kind, state);
    if (isFighting(session)) continue;
    if (std::exchange(told, state) != state || (state.next - session.realm.now()) % 5 == 0) sendPrepare(session, kind);
    if (!tournamentOf(session.realm, kind).isIn(sideOf(session, kind))) {
      inside = false;
      sendDetail(session, kind);
    }
  }
});

const RegisterTeamActivity TOGETHER({.state = ConfigTeamStatus::ACTIVITY_TEAMWARFARE,
                                     .queue = BattleQueueType::Champion,
                                     .reached = [](Session&) { return 0; },
                                     .begin = [](Session& session) { getReady(session, WARFARE_TEAM, nullptr); }});

// --- what the client asks for

template <class M, WarfareKind KIND, void (*TELL)(Session&, WarfareKind)>
struct Asked : Answer {
  Asked() : Answer(+[](Session& session, const M&) { TELL(session, KIND); }) {}
};
const Asked<C2G_WUDOU_QUERY_STAGE, WARFARE_SOLO, &sendDetail> SOLO_STAGE;
const Asked<C2G_WUDOU_QUERY_DETAIL, WARFARE_SOLO, &sendDetail> SOLO_DETAIL;
const Asked<C2G_WUDOU_QUERY_APPLYLIST, WARFARE_SOLO, &sendApplied> SOLO_APPLIED;
const Asked<C2G_WUDOU_QUERY_PLAYER, WARFARE_SOLO, &sendFavourites> SOLO_FAVOURITES;
const Asked<C2G_WUDOU_GET_PREPARE, WARFARE_SOLO, &enter> SOLO_ENTER;
const Asked<C2G_WUDOU_VIEDOLIST, WARFARE_SOLO, &sendFights> SOLO_FIGHTS;
const Asked<C2G_WUDOU_RANKLIST, WARFARE_SOLO, &sendRanks> SOLO_RANKS;
const Asked<C2G_WUDOU_QUERY_POINT, WARFARE_SOLO, &sendPoint> SOLO_POINT;
const Asked<C2G_WUDOUTEAM_QUERY_STAGE, WARFARE_TEAM, &sendDetail> TEAM_STAGE;
const Asked<C2G_WUDOUTEAM_QUERY_DETAIL, WARFARE_TEAM, &sendDetail> TEAM_DETAIL;
const Asked<C2G_WUDOUTEAM_QUERY_APPLYLIST, WARFARE_TEAM, &sendApplied> TEAM_APPLIED;
const Asked<C2G_WUDOUTEAM_QUERY_PLAYER, WARFARE_TEAM, &sendFavourites> TEAM_FAVOURITES;
const Asked<C2G_WUDOUTEAM_GET_PREPARE, WARFARE_TEAM, &enter> TEAM_ENTER;
const Asked<C2G_WUDOUTEAM_QUERY_HPRP, WARFARE_TEAM, &sendPrepare> TEAM_WOUNDS;
const Asked<C2G_WUDOUTEAM_VIEDOLIST, WARFARE_TEAM, &sendFights> TEAM_FIGHTS;
const Asked<C2G_WUDOUTEAM_RANKLIST, WARFARE_TEAM, &sendRanks> TEAM_RANKS;
const Asked<C2G_WUDOUTEAM_QUERY_POINT, WARFARE_TEAM, &sendPoint> TEAM_POINT;
const Asked<C2G_WUDOUSERVER_QUERY_STAGE, WARFARE_GLOBAL, &sendDetail> GLOBAL_STAGE;
const Asked<C2G_WUDOUSERVER_QUERY_APPLYLIST, WARFARE_GLOBAL, &sendApplied> GLOBAL_APPLIED;
const Asked<C2G_WUDOUSERVER_GET_PREPARE, WARFARE_GLOBAL, &enter> GLOBAL_ENTER;
const Asked<C2G_WUDOUSERVER_VIEDOLIST, WARFARE_GLOBAL, &sendFights> GLOBAL_FIGHTS;
const Asked<C2G_WUDOUSERVER_RANKLIST, WARFARE_GLOBAL, &sendRanks> GLOBAL_RANKS;
const Asked<C2G_WUDOUSERVER_QUERY_POINT, WARFARE_GLOBAL, &sendPoint> GLOBAL_POINT;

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
  if (!sideOf(session, WARFARE_GLOBAL)) return session.result(RESULT_WARFARE_UNINVITED);
  session.send(G2C_CENTERSERVER_WUDOU{});
});

}  // namespace
}  // namespace realm
