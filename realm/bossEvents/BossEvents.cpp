// The events with a common enemy as the realm plays them: the others strike at their own pace, and the hero with them.

#include "game/net/BossEvents.h"

#include <algorithm>

#include "realm/calendar/Calendar.h"
#include "realm/equip/Workshop.h"
#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/mail/Mail.h"
#include "realm/map/Map.h"
#include "realm/people/Heroes.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "realm/team/Team.h"
#include "rules/Tables.h"
#include "rules/battle/Muster.h"

namespace realm {
namespace {

constexpr int DRAGON = 3109;
constexpr size_t BEST = 5, RANKED = 50;
constexpr int NEWS_EVERY = 3, STRIKES_EVERY = 20;  // seconds

struct Striker {  // the hero of an account
  std::string account;
  BossRank rank;
  int32_t fights = 0, found = 0;  // found: the monsters that riddles meant
  int64_t waitUntil = 0;
  int32_t inspire = 0;
  int64_t inspireUntil = 0;
  int32_t rounds = 0;                // of the siege, as bits: those in which he has fought
  int32_t beaten = 0, beatenIn = 0;  // monsters of the secret land, as bits, and in which round
  FIELDS(account, rank, fights, found, waitUntil, inspire, inspireUntil, rounds, beaten, beatenIn)

  bool hasBeaten(int64_t monster, int round) const { return round == beatenIn && (beaten >> monster & 1); }

  SiegeBuff buffIn(int round) const {
    if (round < 2 || !(rounds >> (round - 1) & 1)) return SIEGE_BUFF_NONE;
    return SiegeBuff(1 + (rank.id + round) % (SIEGE_BUFFS - 1));
  }
};
struct Event {
  int64_t start = 0;
  std::vector<Striker> heroes;
  std::vector<int64_t> dealt = std::vector<int64_t>(ConfigMonsterSiege::rounds + 1);  // by heroes, in each round
  BossRank lastKill;
  FIELDS(start, heroes, dealt, lastKill)
};
struct AllEvents {
  static constexpr auto NAME = "bossEvents";
  std::vector<Event> events = std::vector<Event>(BOSS_EVENTS);
  FIELDS(events)
};

void sendState(Session& session, BossEvent which);
template <BossEvent EVENT>
void tellLeft(Session& session) {
  sendState(session, EVENT);
}
const Stay STAYS[BOSS_EVENTS]{{&tellLeft<WORLD_BOSS>}, {&tellLeft<MONSTER_SIEGE>}, {&tellLeft<SECRET_LAND>}};

const CalendarRow& rowOf(BossEvent event) { return calendarRow(BOSS_EVENT_RULES[event].calendar); }
const std::vector<MonAggressBoss>& siegeBosses() {
  static const auto rows = tableRows<MonAggressBoss>("BossEvents/MonAggressBoss.csv");
  return rows;
}
const std::vector<SecretLandRiddle>& riddles() {
  static const auto rows = tableRows<SecretLandRiddle>("BossEvents/riddles.csv");
  return rows;
}

// --- the others

// Some fifty take part each time.
std::vector<Person> othersIn(BossEvent event, int64_t start) {
  constexpr int NUMBERS = 900'000;
  std::mt19937 dice(uint32_t(start / 60) + uint32_t(event));
  std::vector<Person> others;
  while (others.size() < RANKED) others.push_back(stranger(int(dice() % NUMBERS)));
  return others;
}
int64_t damageOf(const Person& person, int64_t seconds, BossEvent event) {
  const int64_t every = event == WORLD_BOSS ? DAY / (DRAGON_FIGHTS - person.roleId % 25) : 50 + person.roleId % 40;
  return seconds / every * person.combateForce / 4;
}

// --- the course

struct Moment {
  int round = 0;      // from 1 on; 0: there are none
  int64_t since = 0;  // seconds of the round
  int64_t begins = 0, ends = 0;
  bool waits = false;  // for its monster
};
Moment momentOf(BossEvent event, int64_t start, int64_t now) {
  if (event == WORLD_BOSS) return {};
  const bool siege = event == MONSTER_SIEGE;
  const int64_t length = siege ? ConfigMonsterSiege::round : opSecretLandConfig::round,
                pause = siege ? ConfigMonsterSiege::pause : opSecretLandConfig::pause;
  const int64_t passed = now - start, since = passed % length;
  return {.round = int(passed / length) + 1,
          .since = since,
          .begins = now - since + pause,
          .ends = now - since + length,
          .waits = since < pause};
}

Event& eventOf(Realm& realm, BossEvent which) { return realm.common().part<AllEvents>().events.at(size_t(which)); }

int64_t healthLeft(const Event& event, const Moment& moment, int64_t now) {
  const MonAggressBoss& boss = siegeBosses().at(size_t(std::clamp(moment.round, 1, ConfigMonsterSiege::rounds) - 1));
  int64_t dealt = event.dealt.at(size_t(boss.Id));
  for (const Person& person : othersIn(MONSTER_SIEGE, event.start))
    if (!moment.waits) dealt += damageOf(person, now - moment.begins, MONSTER_SIEGE);
  return std::max<int64_t>(boss.health - dealt, 0);
}

std::vector<BossRank> ranksOf(const Event& event, BossEvent which, int64_t now) {
  std::vector<BossRank> all;
  for (const Person& person : othersIn(which, event.start))
    all.push_back({person.roleId, person.roleName, person.body, damageOf(person, now - event.start, which)});
  for (const Striker& hero : event.heroes) all.push_back(hero.rank);
  std::erase_if(all, [](const BossRank& rank) { return rank.damage == 0; });
  std::ranges::stable_sort(all, std::greater(), &BossRank::damage);
  return all;
}

// Whoever has fought is paid by his place. An inspiration that was bought lasts on.
void end(Realm& realm, BossEvent which, Event& event) {
  const auto ranks = ranksOf(event, which, event.start + rowOf(which).minutes * 60);
  for (const Striker& hero : event.heroes) {
    const auto place = std::ranges::find(ranks, hero.rank.id, &BossRank::id) - ranks.begin() + 1;
    if (!hero.rank.damage) continue;
    const int worth = place <= 3 ? 4 : place <= 10 ? 3 : place <= 30 ? 2 : 1;
    sendMail(realm, hero.account, MAIL_BOSS_EVENT, {hero.rank.damage, place},
             {{COINS, 10000 * worth}, {DIAMONDS, 10 * worth}, {STAR_STONE, worth}, {CHEST, worth + hero.found}});
  }
  Event next{.lastKill = ranks.empty() ? BossRank{} : ranks.front()};
  for (const Striker& hero : event.heroes)
    if (hero.inspireUntil > realm.now())
      next.heroes.push_back({.account = hero.account,
                             .rank = {hero.rank.id, hero.rank.name, hero.rank.body},
                             .inspire = hero.inspire,
                             .inspireUntil = hero.inspireUntil});
  event = std::move(next);
}

// Comes first in whatever happens. False: it is not held now.
bool live(Realm& realm, BossEvent which) {
  Event& event = eventOf(realm, which);
  const int64_t start = startNow(realm, rowOf(which));
  if (event.start && event.start != start) end(realm, which, event);
  event.start = start;
  return start != 0;
}

Striker* strikerOf(Session& session, BossEvent which) {
  return findBy(eventOf(session.realm, which).heroes, &Striker::account, session.name);
}
Striker& joined(Session& session, BossEvent which) {
  if (Striker* known = strikerOf(session, which)) return *known;
  const PersonRecord self = heroRecord(session);
  return eventOf(session.realm, which)
      .heroes.emplace_back(Striker{.account = session.name, .rank = {self.roleId, self.roleName, self.body}});
}

// --- what he is told

void sendState(Session& session, BossEvent which) {
  const bool runs = live(session.realm, which);
  const Event& event = eventOf(session.realm, which);
  G2C_BOSS_EVENT state{.event = which, .inside = isIn(session, STAYS[which]), .openTime = event.start};
  state.lastKill = event.lastKill;
  if (!runs) return session.send(state);
  const int64_t now = session.realm.now();
  auto ranks = ranksOf(event, which, now);
  for (const BossRank& rank : ranks) state.allDamage += rank.damage;
  if (const Striker* self = strikerOf(session, which)) {
    state.damage = self->rank.damage;
    state.fights = self->fights;
    state.waitUntil = self->waitUntil;
    state.inspire = self->inspire;
    state.inspireUntil = self->inspireUntil;
    state.buff = self->buffIn(momentOf(which, event.start, now).round);
    const auto own = std::ranges::find(ranks, self->rank.id, &BossRank::id);
    if (own != ranks.end()) state.rank = int32_t(own - ranks.begin()) + 1;
  }
  ranks.resize(std::min(ranks.size(), BEST));
  state.best = ranks;
  const Moment moment = momentOf(which, event.start, now);
  state.round = moment.round;
  state.next = moment.waits ? moment.begins : 0;
  state.roundEnd = moment.ends;
  if (which == MONSTER_SIEGE) {
    state.maxHp = siegeBosses().at(size_t(std::clamp(moment.round, 1, ConfigMonsterSiege::rounds) - 1)).health;
    state.hp = healthLeft(event, moment, now);
    state.march = int32_t((moment.ends - now) * 100 / (ConfigMonsterSiege::round - ConfigMonsterSiege::pause));
  }
  if (which == SECRET_LAND && !moment.waits) {
    constexpr int64_t A_PIECE = 60;  // seconds
    state.uncovered = int32_t((now - moment.begins) / A_PIECE);
    state.enemies = int32_t((now - event.start) / 7);
  }
  session.send(state);
}

void sendRanks(Session& session, BossEvent which) {
  const bool runs = live(session.realm, which);
  G2C_BOSS_RANKS ranks{.event = which};
  if (runs) ranks.players = ranksOf(eventOf(session.realm, which), which, session.realm.now());
  ranks.players.resize(std::min(ranks.players.size(), RANKED));
  session.send(ranks);
}

// --- on its map

int riddleOf(const Event& event, int round) {  // other ones each week
  return int((event.start / DAY + round) % int64_t(riddles().size()));
}

void fillMap(Session& session, BossEvent which, std::vector<MapPerson>& there) {
  const Event& event = eventOf(session.realm, which);
  const Moment moment = momentOf(which, event.start, session.realm.now());
  const auto add = [&](int64_t id, int monster, int x, int y, int percent) {
    there.push_back({.id = id,
                     .name = battleTables().kinds.at(monster).Name,
                     .art = monster,
                     .x = x,
                     .y = y,
                     .waits = true,
                     .percent = percent});
  };
  if (which == WORLD_BOSS) add(1, DRAGON, 640, 620, 220);
  if (which == MONSTER_SIEGE && !moment.waits && healthLeft(event, moment, session.realm.now())) {
    const auto walked = int((session.realm.now() - moment.begins) * 700 / ConfigMonsterSiege::round);
    add(moment.round, siegeBosses().at(size_t(moment.round - 1)).monster, 1000 - walked, 640, 180);
  }
  if (which == SECRET_LAND)
    for (size_t i = 0; i < riddles().size(); ++i)
      if (const Striker* self = strikerOf(session, which); !self || !self->hasBeaten(int64_t(i) + 1, moment.round))
        add(int64_t(i) + 1, riddles()[i].monster, 200 + int(i % 4) * 290, 470 + int(i / 4) * 230, 100);
  for (Session* player : playersHere(session)) there.push_back(standing(*player, 780, 350));
  const auto others = othersIn(which, event.start);
  for (int i = 0; i < 8; ++i) {
    const Person& person = others[size_t(i)];
    there.push_back({.id = person.roleId,
                     .name = person.roleName,
                     .art = person.body,
                     .level = person.level,
                     .x = 180 + i * 331 % 900,
                     .y = 760 + i * 173 % 380});
  }
}

// It counts for the round in which it began, whatever has come since.
FightResult settle(Session& session, const BattleRecord& record, BossEvent which, int64_t met, const Moment& begun) {
  afterFight(session).push_back([which](Session& player) {
    sendState(player, which);
    sendPeople(player);
  });
  Event& event = eventOf(session.realm, which);
  if (!live(session.realm, which)) return {};
  Striker& self = joined(session, which);
  int64_t damage = record.damage(FIGHT_LEFT);
  const bool isMeant = which == SECRET_LAND && !begun.waits && riddleOf(event, begun.round) == met - 1;
  if (isMeant) damage *= 3;
  self.found += isMeant && record.winner() == FIGHT_LEFT;
  const bool isStillThere = momentOf(which, event.start, session.realm.now()).round == begun.round;
  if (which == SECRET_LAND && record.winner() == FIGHT_LEFT && isStillThere) {  // it comes again with the next riddle
    if (becomes(self.beatenIn, begun.round)) self.beaten = 0;
    self.beaten |= 1 << met;
  }
  if (which == MONSTER_SIEGE) {
    event.dealt.at(size_t(std::min(begun.round, ConfigMonsterSiege::rounds))) += damage;
    if (self.buffIn(begun.round) == SIEGE_BUFF_DOUBLE) damage *= 2;  // for his own reward
    self.rounds |= 1 << begun.round;
  }
  self.rank.damage += damage;
  ++self.fights;
  if (record.winner() == FIGHT_RIGHT) self.waitUntil = session.realm.now() + BOSS_EVENT_RULES[which].wait;
  return {};
}

void strengthen(BattleFighter& fighter, SiegeBuff buff) {
  const auto raise = [](int32_t& value) { value += value * SIEGE_BUFF_PERCENT / 100; };
  if (buff == SIEGE_BUFF_ATT) raise(fighter.attack);
  if (buff == SIEGE_BUFF_HP) raise(fighter.health);
  if (buff == SIEGE_BUFF_CRIATT) fighter.luck += SIEGE_BUFF_PERCENT;
}

template <BossEvent EVENT>
void meet(Session& session, int64_t id) {
  if (!live(session.realm, EVENT)) return;
  const Event& event = eventOf(session.realm, EVENT);
  const Moment moment = momentOf(EVENT, event.start, session.realm.now());
  if (id < 1 || id > (EVENT == SECRET_LAND ? int64_t(riddles().size()) : std::max(moment.round, 1))) return;
  const Striker& self = joined(session, EVENT);
  if (self.waitUntil > session.realm.now()) return session.result(RESULT_BOSS_DOWN);
  if (EVENT == WORLD_BOSS && self.fights >= DRAGON_FIGHTS) return session.result(RESULT_BOSS_ENOUGH);
  if (EVENT == SECRET_LAND && self.hasBeaten(id, moment.round)) return session.result(RESULT_BOSS_GONE);
  if (EVENT == MONSTER_SIEGE && (id != moment.round || moment.waits || !healthLeft(event, moment, session.realm.now())))
    return session.result(RESULT_BOSS_GONE);
  lendLineup(session, BattleQueueType::WorldBoss);
  BattleRecord record = musterHero(session, FIGHT_TYPE_WORLDBOSS, BattleQueueType::WorldBoss);
  if (!record.left.power) return session.result(RESULT_NO_LINEUP);
  if (self.inspireUntil > session.realm.now())
    for (BattleFighter& fighter : record.fighters) {
      fighter.attack += fighter.attack * self.inspire * INSPIRE_PERCENT / 100;
      fighter.defence += fighter.defence * self.inspire * INSPIRE_PERCENT / 100;
    }
  if (EVENT == MONSTER_SIEGE)
    for (BattleFighter& fighter : record.fighters) strengthen(fighter, self.buffIn(moment.round));
  if (EVENT != SECRET_LAND) {  // one against six, who takes more than anybody can give in a minute
    musterMonsters(record, {0, EVENT == WORLD_BOSS ? DRAGON : siegeBosses().at(size_t(id - 1)).monster}, 50, 6000);
    for (BattleFighter& fighter : record.fighters)
      if (fighter.side == FIGHT_RIGHT) fighter.health *= 60;
  }
  if (EVENT == SECRET_LAND) {
    const int monster = riddles().at(size_t(id - 1)).monster;
    musterMonsters(record, {monster, monster, monster}, 40, 2500);
  }
  const int64_t over = event.start + rowOf(EVENT).minutes * 60;
  beginFight(session, std::move(record), noting(&settle, EVENT, id, moment), over);
}

template <BossEvent EVENT>
void fill(Session& session, std::vector<MapPerson>& there) {
  if (live(session.realm, EVENT)) fillMap(session, EVENT, there);
}
const MapLife ROCK(BOSS_EVENT_RULES[WORLD_BOSS].map, &fill<WORLD_BOSS>, &meet<WORLD_BOSS>);
const MapLife ROAD(BOSS_EVENT_RULES[MONSTER_SIEGE].map, &fill<MONSTER_SIEGE>, &meet<MONSTER_SIEGE>);
const MapLife LAND(BOSS_EVENT_RULES[SECRET_LAND].map, &fill<SECRET_LAND>, &meet<SECRET_LAND>);

// --- what the client asks for

void enter(Session& session, BossEvent which) {
  if (!live(session.realm, which)) return session.result(RESULT_BOSS_CLOSED);
  if (const int level = rowOf(which).limitLv; session.part<Hero>().level < level)
    return session.result(RESULT_BOSS_LEVEL, {std::to_string(level)});
  if (which == MONSTER_SIEGE && !matesOf(session).empty()) return session.result(RESULT_BOSS_ALONE);
  if (!enterStay(session, STAYS[which], BOSS_EVENT_RULES[which].map)) return;
  joined(session, which);
  lendLineup(session, BattleQueueType::WorldBoss);
  sendState(session, which);
}

void revive(Session& session, BossEvent which) {
  Striker* self = live(session.realm, which) ? strikerOf(session, which) : nullptr;
  if (!self || self->waitUntil <= session.realm.now()) return;
  if (!pay(session, BOSS_EVENT_RULES[which].priceToRevive(isWorkWeek(session, CHEAP_REVIVE_WEEK)), 0)) return;
  self->waitUntil = 0;
  sendState(session, which);
}

void inspire(Session& session, BossEvent which) {
  if (!live(session.realm, which)) return;
  Striker& self = joined(session, which);
  if (self.inspireUntil <= session.realm.now()) self.inspire = 0;
  if (self.inspire >= INSPIRE_LEVELS || !pay(session, BOSS_EVENT_RULES[which].inspiredBy[size_t(self.inspire)], 0))
    return;
  ++self.inspire;
  self.inspireUntil = session.realm.now() + INSPIRE_LASTS;
  sendState(session, which);
}

void answer(Session& session, BossEvent which, BossAsk asked) {
  switch (asked) {
    case BOSS_STATE: return sendState(session, which);
    case BOSS_ENTER: return enter(session, which);
    case BOSS_LEAVE: return leaveStay(session, STAYS[which]);
    case BOSS_REVIVE: return revive(session, which);
    case BOSS_INSPIRE: return inspire(session, which);
    case BOSS_RANKS: return sendRanks(session, which);
  }
}
const Answer ASK(+[](Session& session, const C2G_BOSS_EVENT& message) {
  if (message.event >= WORLD_BOSS && message.event < BOSS_EVENTS) answer(session, message.event, message.ask);
});
template <BossEvent WHICH, BossAsk ASKED>
void answer(Session& session) {
  answer(session, WHICH, ASKED);
}
const Asked<C2G_MONSTER_SIEGE_INFO> SIEGE_STATE(&answer<MONSTER_SIEGE, BOSS_STATE>);
const Asked<C2G_MONSTER_SIEGE_ENTER> SIEGE_ENTER(&answer<MONSTER_SIEGE, BOSS_ENTER>);
const Asked<C2G_MONSTER_SIEGE_LEAVE> SIEGE_LEAVE(&answer<MONSTER_SIEGE, BOSS_LEAVE>);
const Asked<C2G_MONSTER_SIEGE_DAMAGE_RANK> SIEGE_RANKS(&answer<MONSTER_SIEGE, BOSS_RANKS>);
const Asked<C2G_WORLDBOSS_DAMAGE_RANK> BOSS_RANKING(&answer<WORLD_BOSS, BOSS_RANKS>);

const Beat LIVE(+[](Session& session) {
  for (const BossEvent which : {WORLD_BOSS, MONSTER_SIEGE, SECRET_LAND}) {
    const bool runs = live(session.realm, which);
    if (isFighting(session) || !isIn(session, STAYS[which])) continue;
    if (!runs) {
      session.result(RESULT_BOSS_OVER);
      leaveStay(session, STAYS[which]);
    } else if (session.realm.now() % NEWS_EVERY == 0) {
      sendState(session, which);
      renewPeople(session);
    }
    if (runs && which == WORLD_BOSS && session.realm.now() % STRIKES_EVERY == 0) {
      const auto others = othersIn(which, eventOf(session.realm, which).start);
      session.result(RESULT_BOSS_NEWS, {others[session.realm.random() % others.size()].roleName});
    }
  }
});

}  // namespace
}  // namespace realm
