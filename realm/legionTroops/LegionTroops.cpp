// The troops defence as the realm plays it: the hero's legion fights with him, at its own pace.

#include "game/net/LegionTroops.h"

#include <algorithm>

#include "realm/Corrected.h"
#include "realm/Days.h"
#include "realm/Every.h"
#include "realm/fight/Fight.h"
#include "realm/legion/LegionHall.h"
#include "realm/mail/Mail.h"
#include "realm/map/Map.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "rules/Calendar.h"
#include "rules/LegionTroops.h"
#include "rules/battle/Muster.h"

namespace realm {
namespace {

constexpr int MONSTERS = 5, LEVEL = 30, FORCE = 1500, LORD = 3099, LORD_FORCE = 9000;
constexpr int CLEARED_BY_PROTECTOR = 30, PROTECTOR_SECONDS = 90;
constexpr int PROTECTOR_MINUTES[] = {24, 19, 14, 9};  // of what is left when he comes
constexpr int64_t DAMAGE_OF_A_KILL = 4000;

struct Troops {
  int32_t legion = 0;
  int64_t start = 0;                     // of the defence under way; 0: there is none
  int64_t day = 0, begun = 0;            // on which the last one was held, and when it began
  int64_t called = 0;                    // when the protector was called last
  std::vector<int32_t> heroes, cleared;  // by route: what heroes of accounts have killed, and the protector
  int32_t strikes = 0;                   // of heroes against the lord
  int32_t machine = 1, gold = 0;
  std::vector<UnionPVERank> damage;   // of the heroes
  std::vector<std::string> accounts;  // who wait for the reward
  std::vector<std::string> rewarded;  // who have had it today
  bool told = false;                  // all know how it has ended
  int64_t by = 0;                     // the hero who has begun it
  FIELDS(legion, start, day, begun, called, heroes, cleared, strikes, machine, gold, damage, accounts, rewarded, told,
         by)
};
struct AllTroops {
  static constexpr auto NAME = "legionTroops";
  std::vector<Troops> legions;
  FIELDS(legions)
};

// The hero's own part in one defence.
struct TroopsOfHero {
  static constexpr auto NAME = "legionTroopsOfHero";
  int64_t start = 0, nextStrike = 0;
  std::vector<int32_t> kills = std::vector<int32_t>(opUnionPVE::routes);
  FIELDS(start, nextStrike, kills)
};
const Corrected DEFENCES(+[](AllTroops& all, int64_t now) {
  for (Troops& troops : all.legions) {
    for (int64_t* moment : {&troops.start, &troops.begun, &troops.called}) noLater(*moment, now);
    noLaterDay(troops.day, dayAt(now));
  }
});
const Corrected STRIKES(+[](TroopsOfHero& own, int64_t now) {
  noLater(own.start, now);
  noLater(own.nextStrike, now + opUnionPVE::rest);
});

// Whoever has defended one legion today defends no other.
struct Defended {
  static constexpr auto NAME = "legionDefended";
  int64_t day = 0;
  int32_t legion = 0;
  FIELDS(day, legion)
};
struct Route {
  explicit Route(Session&) {}
  int number = 0, met = 0;  // 0: he is on none
  bool watches = false;     // the map of the defence
  bool mayCreate = true;    // as he was told last
};
void tellLeft(Session& session);
const Stay ON_ROUTE{.left = &tellLeft};

Troops* troopsOf(Realm& realm, const Legion* legion) {
  if (!legion) return nullptr;
  auto& all = realm.common().part<AllTroops>().legions;
  Troops* troops = findBy(all, &Troops::legion, legion->Id);
  if (!troops) troops = &all.emplace_back(Troops{.legion = legion->Id});
  troops->heroes.resize(opUnionPVE::routes);
  troops->cleared.resize(opUnionPVE::routes);
  return troops;
}
Troops* troopsOf(Session& session) { return troopsOf(session.realm, legionOf(session)); }
TroopsOfHero ownPart(Session& session, const Troops& troops) {
  const TroopsOfHero& own = session.part<TroopsOfHero>();
  return own.start == troops.start ? own : TroopsOfHero{.start = troops.start};
}
// Only a battle begins another one: whoever has a look at a legion's defence keeps what he has done for his own.
TroopsOfHero& changePart(Session& session, const Troops& troops) {
  return session.part<TroopsOfHero>() = ownPart(session, troops);
}

// The hero's lineup, made quicker by the legion's machine.
BattleRecord muster(Session& session, const Troops& troops) {
  BattleRecord record = musterHero(session, FIGHT_TYPE_EVENT, BattleQueueType::Campaign);
  for (BattleFighter& pet : record.fighters) pet.speed += pet.speed * machineAt(troops.machine)->percent / 100;
  return record;
}

bool isElsewhere(Session& session, const Troops& troops) {  // he has defended another legion today
  const int32_t legion = session.todays<Defended>().legion;
  return legion && legion != troops.legion;
}
bool mayDefend(Session& session, const Troops& troops) {
  if (isElsewhere(session, troops)) session.result(RESULT_TROOPS_ELSEWHERE);
  return !isElsewhere(session, troops);
}

int64_t since(Session& session, const Troops& troops) { return session.realm.now() - troops.start; }
bool isOn(Session& session, const Troops& troops) { return troops.start && since(session, troops) < opUnionPVE::lasts; }

// Members who live here bring down so many monsters in a hundred seconds, whatever the machine is worth: it is there
// for players, and would only take their monsters away.
constexpr int paceOn(int route) { return 18 + 2 * route; }
constexpr int64_t ALL_CLOSED_AFTER = 100 * opUnionPVE::allKills / paceOn(1);  // seconds, when no player helps

int killsOn(Session& session, const Troops& troops, int route) {
  const auto others = int(since(session, troops) * paceOn(route) / 100);
  const auto at = size_t(route - 1);
  return std::min(opUnionPVE::allKills, others + troops.heroes[at] + troops.cleared[at]);
}
bool isClosed(Session& session, const Troops& troops, int route) {
  return killsOn(session, troops, route) >= opUnionPVE::allKills;
}
int whyClosed(Session& session, const Troops& troops, int route) {  // 0: it is open
  if (!isOn(session, troops)) return RESULT_DEFENCE_OVER;
  return isClosed(session, troops, route) ? RESULT_ROUTE_CLOSED : 0;
}
bool isProtectorOut(Session& session, const Troops& troops) {
  const int64_t left = opUnionPVE::lasts - since(session, troops);
  return std::ranges::any_of(PROTECTOR_MINUTES, [&](int minutes) {
    const int64_t came = minutes * 60 + 60;  // while so many whole minutes are left
    return left < came && left >= came - PROTECTOR_SECONDS && troops.called < troops.start + opUnionPVE::lasts - came;
  });
}

int strikesOf(Session& session, const Troops& troops) {
  const int64_t fighting = std::min<int64_t>(since(session, troops), opUnionPVE::lasts) - ALL_CLOSED_AFTER;
  return std::min(opUnionPVE::strikes, troops.strikes + int(std::max<int64_t>(0, fighting / 12)));
}

// The defence is won as soon as their lord has had enough strikes, though its time may still run.
bool isHeld(Session& session, const Troops& troops) { return strikesOf(session, troops) >= opUnionPVE::strikes; }
bool isUndecided(Session& session, const Troops& troops) { return isOn(session, troops) && !isHeld(session, troops); }

// Their lord shows himself when all routes are closed.
bool isLordThere(Session& session, const Troops& troops) {
  if (!isUndecided(session, troops)) return false;
  for (int route = 1; route <= opUnionPVE::routes; ++route)
    if (!isClosed(session, troops, route)) return false;
  return true;
}

// The defence is held once a day. Whoever has missed it can begin another one: only those who have had no reward today
// get one.
bool hasDefended(Session& session, const Troops& troops) {
  int64_t day = troops.day;
  return !session.realm.isNewDay(day) && session.todays<Defended>().legion;
}
bool isYoungLegion(Session& session) {
  constexpr int NEEDED = 4;
  return bookOf(session.realm, *legionOf(session)).level < NEEDED;
}

bool mayCreate(Session& session, const Troops& troops) {
  return !isYoungLegion(session) && !hasDefended(session, troops) && !isGuest(session);
}

void sendState(Session& session) {
  Troops* troops = troopsOf(session);
  if (!troops) return;
  G2C_UNION_PVE state;
  state.closed.resize(opUnionPVE::routes);
  if (isUndecided(session, *troops)) {  // else another one may begin
    state.starttime = troops->start;
    for (int route = 1; route <= opUnionPVE::routes; ++route)
      state.closed[size_t(route - 1)] = isClosed(session, *troops, route);
    state.boss = {strikesOf(session, *troops), opUnionPVE::strikes, isLordThere(session, *troops),
                  ownPart(session, *troops).nextStrike};
    const int hp = 1000 - int(since(session, *troops) / 4);
    state.protector = {isProtectorOut(session, *troops), hp, 1000};
  }
  const bool may = session.kept<Route>().mayCreate = mayCreate(session, *troops);
  session.send(G2C_UNION_PVE_MAY_CREATE{may});
  session.send(state);
}

// The players of the hero's legion who stand there.
std::vector<Session*> playersOn(Session& session, int route) {
  std::vector<Session*> there;
  for (Session* player : session.realm.players)
    if (player->kept<Route>().number == route && legionOf(*player) == legionOf(session)) there.push_back(player);
  return there;
}

// Whoever stands on a route hears of that one alone.
void sendRoute(Session& session, int route) {
  if (const int here = session.kept<Route>().number) route = here;
  Troops* troops = troopsOf(session);
  if (!troops || route < 1 || route > opUnionPVE::routes) return;
  const bool on = isOn(session, *troops);
  session.send(G2C_UNION_PVE_MIX{
      .route = route,
      .mykillcount = ownPart(session, *troops).kills[size_t(route - 1)],
      .allkillcount = on ? killsOn(session, *troops, route) : 0,
      .playercount = on ? 2 + int(since(session, *troops) / 50 + route) % 4 + int(playersOn(session, route).size()) : 0,
      .inside = session.kept<Route>().number == route});
}

void sendMachine(Session& session, int code = -1) {
  if (const Troops* troops = troopsOf(session))
    session.send(G2C_UNION_PVE_MACHINE{troops->machine, troops->gold, code});
}

void tellLeft(Session& session) {
  const int number = std::exchange(session.kept<Route>().number, 0);
  legionOf(session) ? sendRoute(session, number) : session.send(G2C_UNION_PVE_MIX{.route = number});
}

// What the hero has done counts for his rank, and for a reward when the defence is over.
void noteBattle(Session& session, Troops& troops, const BattleRecord& fought) {
  session.todays<Defended>().legion = troops.legion;
  const PersonRecord self = heroRecord(session);
  UnionPVERank* known = findBy(troops.damage, &UnionPVERank::id, self.roleId);
  if (!known) known = &troops.damage.emplace_back(UnionPVERank{self.roleId, self.body, self.roleName});
  known->attackhp += fought.damage(FIGHT_LEFT);
  if (!contains(troops.accounts, session.name) && !contains(troops.rewarded, session.name))
    troops.accounts.push_back(session.name);
}
void reward(Session& session, const Troops& troops, FightResult& result, int coins) {  // of a victory
  result.commonList.star = 3;
  if (contains(troops.rewarded, session.name)) return;
  result.commonList.funds = coins;
  session.part<Bag>().earn(COINS, coins);
}

// --- the routes

void fill(Session& session, std::vector<MapPerson>& there) {
  const Route& route = session.kept<Route>();
  if (!route.number) return;
  for (Session* player : playersOn(session, route.number))
    if (player != &session) there.push_back(standing(*player, 900, 240));
  const int monster = troopRoutes().at(size_t(route.number - 1)).monster;
  for (int i = 0; i < MONSTERS; ++i) {
    const int number = route.met + i;
    there.push_back({.id = 1 + number,
                     .name = battleTables().kinds.at(monster).Name,
                     .art = monster,
                     .x = 260 + number * 377 % 760,
                     .y = 520 + number * 211 % 340,
                     .waits = true});
  }
}

FightResult settleMeeting(Session& session, const BattleRecord& fought, int route) {
  FightResult result;
  Troops* troops = troopsOf(session.realm, foughtFor(session).legion);
  if (!isOn(session, *troops)) return result;
  noteBattle(session, *troops, fought);
  if (fought.winner() != FIGHT_LEFT) return result;
  ++troops->heroes[size_t(route - 1)];
  ++changePart(session, *troops).kills[size_t(route - 1)];
  ++session.kept<Route>().met;
  reward(session, *troops, result, 300);
  afterFight(session).push_back([](Session& player) {
    sendRoute(player, player.kept<Route>().number);
    sendPeople(player);
  });
  return result;
}

void meet(Session& session, int64_t) {
  Troops* troops = troopsOf(session);
  const int route = session.kept<Route>().number;
  if (!troops || !route) return;
  if (const int refusal = whyClosed(session, *troops, route)) {
    session.result(refusal);
    return leaveStay(session, ON_ROUTE);
  }
  if (!mayDefend(session, *troops)) return;
  if (ownPart(session, *troops).kills[size_t(route - 1)] >= opUnionPVE::kills)
    return session.result(RESULT_ROUTE_ENOUGH);
  BattleRecord record = muster(session, *troops);
  if (!record.left.power) return session.result(RESULT_NO_LINEUP);
  const int monster = troopRoutes()[size_t(route - 1)].monster;
  musterMonsters(record, {monster, monster, 0, monster}, LEVEL, FORCE);
  beginFight(session, std::move(record), noting(&settleMeeting, route), troops->start + opUnionPVE::lasts);
}

const MapLife LIFE(opUnionPVE::map, &fill, &meet);

void enter(Session& session, int number) {
  const Troops* troops = troopsOf(session);
  if (!troops || number < 1 || number > opUnionPVE::routes) return;
  if (const int refusal = whyClosed(session, *troops, number)) return session.result(refusal);
  if (!mayDefend(session, *troops)) return;
  if (!enterStay(session, ON_ROUTE, opUnionPVE::map)) return;
  if (contains(troops->rewarded, session.name)) session.result(RESULT_TROOPS_HELPS);
  session.kept<Route>().number = number;
  session.kept<Route>().met = 0;
  renewPeople(session);
  sendRoute(session, number);
}

// --- their lord

FightResult settleStrike(Session& session, const BattleRecord& fought) {
  constexpr int WORTH = 5;
  FightResult result;
  if (Troops* troops = troopsOf(session.realm, foughtFor(session).legion); isOn(session, *troops)) {
    const bool won = fought.winner() == FIGHT_LEFT;
    troops->strikes += won ? 2 * WORTH : WORTH;
    noteBattle(session, *troops, fought);
    if (won) reward(session, *troops, result, 1000);
  }
  afterFight(session).push_back(&sendState);
  return result;
}

void strike(Session& session) {
  Troops* troops = troopsOf(session);
  const bool mayStrike =
      troops && isLordThere(session, *troops) && ownPart(session, *troops).nextStrike < session.realm.now();
  if (!mayStrike) return sendState(session);  // it is not as he has seen it
  if (!mayDefend(session, *troops)) return;
  BattleRecord record = muster(session, *troops);
  if (!record.left.power) return session.result(RESULT_NO_LINEUP);
  musterMonsters(record, {0, LORD}, LEVEL + 20, LORD_FORCE);
  if (beginFight(session, std::move(record), &settleStrike, troops->start + opUnionPVE::lasts))
    changePart(session, *troops).nextStrike = session.realm.now() + opUnionPVE::rest;
}

// Whoever has fought gets his reward when it is over, by mail, whatever his legion is by then.
void endDefences(Session& session) {
  for (Troops& troops : session.realm.common().part<AllTroops>().legions) {
    if (!troops.start || isUndecided(session, troops)) continue;
    const bool won = isHeld(session, troops);
    for (const std::string& account : std::exchange(troops.accounts, {})) {
      sendMail(session.realm, account, won ? MAIL_TROOPS_WON : MAIL_TROOPS_LOST, {},
               {{STAR_STONE, won ? 3 : 1}, {DIAMONDS, won ? 50 : 10}});
      troops.rewarded.push_back(account);
    }
    if (!std::exchange(troops.told, true))
      tellLegion(session.realm, troops.legion, won ? RESULT_TROOPS_HELD : RESULT_TROOPS_FALLEN, {});
    if (!isOn(session, troops)) troops.start = 0;  // whoever stands on a route is told so a moment later
  }
}

const Beat LIVE(+[](Session& session) {
  Troops* troops = troopsOf(session);
  if (isIn(session, ON_ROUTE) && (!troops || !troops->start)) leaveStay(session, ON_ROUTE);
  if (!troops) return;
  constexpr int64_t NEWS_EVERY = 5;
  const int route = session.kept<Route>().number;
  if (route && isOn(session, *troops) && isClosed(session, *troops, route) && !isFighting(session)) {
    session.result(RESULT_ROUTE_CLOSED);
    leaveStay(session, ON_ROUTE);
  }
  if (isTimeFor(session, NEWS_EVERY)) {
    const Route& own = session.kept<Route>();  // his legion may have grown
    if (own.watches && (troops->start || own.mayCreate != mayCreate(session, *troops))) sendState(session);
    if (isIn(session, ON_ROUTE)) sendRoute(session, route);
  }
});
const Beat END(&endDefences);

// --- what the client asks for

// Whoever comes while a defence is held hears of it, too, and nobody twice.
void tellBegun(Session& session) {
  const Troops* troops = troopsOf(session);
  if (!troops || !isUndecided(session, *troops) || isElsewhere(session, *troops)) return;
  const auto leader = personOf(session.realm, troops->by);
  const bool isNew = isNewTo(session, RESULT_TROOPS_BEGUN, 0, troops->start);
  if (leader && isNew && troops->by != heroId(session)) session.result(RESULT_TROOPS_BEGUN, {leader->roleName});
}
const Welcome GREET(&tellBegun);

int start(Session& session) {
  enum { TOLD = -1, STARTED, NO_LEGION, RUNS, DONE_TODAY, YOUNG_LEGION };
  Troops* troops = troopsOf(session);
  if (!troops) return NO_LEGION;
  if (isYoungLegion(session)) return YOUNG_LEGION;
  if (isUndecided(session, *troops)) return RUNS;
  endDefences(session);  // the last one may still wait for it
  if (hasDefended(session, *troops)) return DONE_TODAY;
  if (isGuest(session)) return session.result(RESULT_LEGION_GUEST), TOLD;
  int64_t day = troops->day;
  const bool isFirst = session.realm.isNewDay(day);
  Troops next{.legion = troops->legion,
              .start = session.realm.now(),
              .day = day,
              .begun = session.realm.now(),
              .machine = troops->machine,
              .gold = troops->gold,
              .by = heroId(session)};
  if (!isFirst) next.damage = troops->damage, next.rewarded = troops->rewarded;
  *troops = std::move(next);
  for (Session* mate : playersOf(session.realm, *legionOf(session))) {
    if (mate == &session) continue;
    tellBegun(*mate);
    if (mate->kept<Route>().watches) sendState(*mate);
  }
  return STARTED;
}

void callProtector(Session& session) {
  Troops* troops = troopsOf(session);
  if (!troops || !isOn(session, *troops) || !isProtectorOut(session, *troops))
    return session.result(RESULT_PROTECTOR_AWAY);
  troops->called = session.realm.now();
  for (int32_t& route : troops->cleared) route += CLEARED_BY_PROTECTOR;
  session.result(RESULT_PROTECTOR);
  sendState(session);
}

void promote(Session& session, int seen) {
  enum { MADE, BEST, NOT_NOW };
  Troops* troops = troopsOf(session);
  if (!troops) return;
  if (seen && seen != troops->machine) return sendMachine(session, NOT_NOW);  // others have just raised its price
  const FactionMachineConfig* level = machineAt(troops->machine);
  if (!machineAt(troops->machine + 1)) return sendMachine(session, BEST);
  if (!pay(session, {.diamonds = level->promote})) return;
  troops->gold += level->point;
  if (troops->gold >= level->gold) {
    troops->gold -= level->gold;
    ++troops->machine;
  }
  for (Session* player : playersOf(session.realm, *legionOf(session)))
    if (player != &session && player->kept<Route>().watches) sendMachine(*player);
  sendMachine(session, MADE);
}

// What everybody has done in the last defence, the best first.
std::vector<UnionPVERank> damageIn(Realm& realm, const Troops& troops) {
  std::vector<UnionPVERank> all = troops.damage;
  const int64_t lasted = std::min<int64_t>(realm.now() - troops.begun, opUnionPVE::lasts);
  if (troops.begun)
    for (const Person& person : residentsOf(realm, legions().at(troops.legion))) {
      const int64_t kills = lasted / (40 + person.roleId % 30);
      all.push_back({person.roleId, person.body, person.roleName, kills * DAMAGE_OF_A_KILL});
    }
  std::erase_if(all, [](const UnionPVERank& rank) { return rank.attackhp == 0; });
  std::ranges::sort(all, std::greater(), &UnionPVERank::attackhp);
  return all;
}

void sendRanks(Session& session) {
  if (const Troops* troops = troopsOf(session)) session.send(G2C_UNION_PVE_RANK{damageIn(session.realm, *troops)});
}

// What a legion's residents have done until now, whether its players defend it or not: it grows through the day.
int64_t residentsDamage(const Realm& realm, const Legion& legion, int force) {
  return int64_t(legion.level) * force * 20 * secondOf(realm.localTime()) / DAY;
}

void sendUnions(Session& session) {
  const auto& all = session.realm.common().part<AllTroops>().legions;
  G2C_UNION_PVE_UNION_RANK ranks;
  for (const auto& [id, allies] : alliances()) {
    if (allies.front()->server) continue;
    UnionPVEUnion& row = ranks.list.emplace_back();
    int64_t best = 0;
    const auto add = [&](const std::string& name, int64_t damage) {
      row.attackhp += damage;
      if (damage > std::exchange(best, std::max(best, damage))) row.hightattackname = name;
    };
    for (const Legion* legion : allies) {
      row.fationList.push_back({legion->name, legion->icon});
      int64_t byOthers = 0;  // who live here, beside the players
      const Troops* troops = findBy(all, &Troops::legion, legion->Id);
      if (troops && session.realm.isToday(troops->day))
        for (const UnionPVERank& member : damageIn(session.realm, *troops)) {
          add(member.rolename, member.attackhp);
          if (livesHere(member.id)) byOthers += member.attackhp;
        }
      const Person first = residentsOf(session.realm, *legion).front();
      add(first.roleName, std::max<int64_t>(residentsDamage(session.realm, *legion, first.combateForce) - byOthers, 0));
    }
  }
  std::ranges::sort(ranks.list, std::greater(), &UnionPVEUnion::attackhp);
  session.send(ranks);
}

const Answer ASK(+[](Session& session, const C2G_UNION_PVE& message) {
  switch (message.ask) {
    case UNION_QUERY: session.kept<Route>().watches = true; return sendState(session);
    case UNION_QUERY_UN_NOTICE: session.kept<Route>().watches = false; return;
    case UNION_CREATE: session.send(G2C_UNION_PVE_CREATE{start(session)}); return sendState(session);
    case UNION_BOSS: return strike(session);
    case UNION_MIX: return sendRoute(session, message.route);
    case UNION_ENTER: return enter(session, message.route);
    case UNION_LEAVE: return leaveStay(session, ON_ROUTE);
    case UNION_TEACHER: return callProtector(session);
    case UNION_MACHINE: return sendMachine(session);
    case UNION_PROMOTE: return promote(session, message.route);
    case UNION_RANK: return sendRanks(session);
    case UNION_UNION_RANK: return sendUnions(session);
  }
});

}  // namespace
}  // namespace realm
