// What a hero is told of the events with a common enemy, and what he can ask for.

#include <algorithm>

#include "realm/Corrected.h"
#include "realm/Every.h"
#include "realm/Pause.h"
#include "realm/bossEvents/BossCourse.h"
#include "realm/calendar/Calendar.h"
#include "realm/equip/Workshop.h"
#include "realm/fight/Fight.h"
#include "realm/lineup/Lineups.h"
#include "realm/map/Map.h"
#include "realm/role/Hero.h"
#include "realm/team/Team.h"

namespace realm {
namespace {

constexpr size_t BEST = 5, RANKED_IN_LAND = 6;     // there as many as are seen at once
constexpr int NEWS_EVERY = 3, STRIKES_EVERY = 20;  // seconds

// The callback is handed nothing but the session, so the event has to be part of the function
// itself.
template <BossEvent EVENT>
void tellLeft(Session& session) {
  sendState(session, EVENT);
}
// Indexed by BossEvent, so the order here has to follow that of its values.
const Stay STAYS[BOSS_EVENTS]{
    {&tellLeft<WORLD_BOSS>}, {.left = &tellLeft<MONSTER_SIEGE>, .alone = RESULT_BOSS_ALONE}, {&tellLeft<SECRET_LAND>}};

void sendRanks(Session& session, BossEvent which) {
  if (which == WORLD_BOSS) sendState(session, which);  // its last killer, and what all have done together
  const bool runs = live(session.realm, which);
  const BossCourse& event = eventOf(session.realm, which);
  // While the event runs the ranks are those of this moment, otherwise those of the last one.
  // live() comes before, so that an event just over is already closed.
  G2C_BOSS_RANKS ranks{
      .event = which, .players = runs ? ranksOf(event, which, session.realm.now()) : lastRanksOf(session.realm, which)};
  ranks.players.resize(std::min(ranks.players.size(), which == SECRET_LAND ? RANKED_IN_LAND : RANKED));
  session.send(ranks);
}

void enter(Session& session, BossEvent which) {
  if (!live(session.realm, which)) return session.result(RESULT_BOSS_CLOSED);
  if (const int level = rowOf(which).limitLv; session.part<Hero>().level < level)
    return session.result(RESULT_BOSS_LEVEL, {std::to_string(level)});
  // Joining comes after this, so that whoever is turned away leaves no entry among the heroes. The
  // state goes out last and shows him inside.
  if (!enterStay(session, STAYS[which], BOSS_EVENT_RULES[which].map)) return;
  joined(session, which);
  lendLineup(session, BattleQueueType::WorldBoss);
  sendState(session, which);
}

// The next time at which an enemy is there for him, whether he is rested by then or not.
int64_t nextFoeAt(Session& session, BossEvent which) {
  const BossCourse& event = eventOf(session.realm, which);
  const Striker& self = joined(session, which);
  const int64_t now = session.realm.now(), over = event.start + rowOf(which).minutes * 60;
  // After his last fight no further enemy comes for him, so the end of the event stands for that.
  if (which == WORLD_BOSS) return self.fights < DRAGON_FIGHTS ? now : over;  // the next one comes at once
  const BossRound moment = momentOf(which, event.start, now);
  if (which == MONSTER_SIEGE && moment.waits) return moment.begins;
  if (which == MONSTER_SIEGE && healthLeft(event, moment, now)) return now;
  // Monsters count from 1, as their number is also their bit in `beaten`. One that he has not
  // beaten in this round is enough.
  for (size_t monster = 1; which == SECRET_LAND && monster <= riddles().size(); ++monster)
    if (!self.hasBeaten(int64_t(monster), moment.round)) return now;
  // The end of this round is the first second of the next, whose monster comes after the pause. If
  // that is not before the event ends, there is none.
  const BossRound next = momentOf(which, event.start, moment.ends);
  return next.begins < over ? next.begins : NEVER;
}

// Whether he gets something for his diamonds before `end`. Else he is told why not.
bool isOfUse(Session& session, BossEvent which, int64_t end) {
  // `end` is when the thing bought would run out or be free anyway. If his rest ends in 40 seconds
  // and the next monster comes in 60, reviving gains him nothing and is refused.
  if (nextFoeAt(session, which) < end) return true;
  session.result(which == WORLD_BOSS ? RESULT_BOSS_ENOUGH : RESULT_BOSS_GONE);
  return false;
}

void revive(Session& session, BossEvent which) {
  // The hero is looked up after live(), which may replace the whole list. Whoever has not joined
  // has nothing to revive from.
  Striker* self = live(session.realm, which) ? strikerOf(session, which) : nullptr;
  if (!self || self->waitUntil <= session.realm.now() || !isOfUse(session, which, self->waitUntil)) return;
  // Paying is the last test, so that no diamonds go for something that is then refused.
  if (!pay(session, {.diamonds = BOSS_EVENT_RULES[which].priceToRevive(isWorkWeek(session, CHEAP_REVIVE_WEEK))}))
    return;
  self->waitUntil = 0;
  sendState(session, which);
}

void inspire(Session& session, BossEvent which) {
  if (!live(session.realm, which)) return;
  Striker& self = joined(session, which);
  // Levels that have run out are cleared before the price is looked up, so he pays for the first
  // one again.
  if (self.inspireUntil <= session.realm.now()) self.inspire = 0;
  // The order matters: the level is tested before it serves as an index into the prices, and pay()
  // comes last.
  if (self.inspire >= INSPIRE_LEVELS || !isOfUse(session, which, session.realm.now() + INSPIRE_LASTS) ||
      !pay(session, {.diamonds = BOSS_EVENT_RULES[which].inspiredBy[size_t(self.inspire)]}))
    return;
  ++self.inspire;
  // A further level renews the time for those he already has.
  self.inspireUntil = session.realm.now() + INSPIRE_LASTS;
  sendState(session, which);
}

void answer(Session& session, BossEvent which, BossAsk asked) {
  // An unknown request matches no case and is passed over.
  switch (asked) {
    case BOSS_STATE: return sendState(session, which);
    case BOSS_ENTER: return enter(session, which);
    case BOSS_LEAVE: return leaveStay(session, STAYS[which]);
    case BOSS_REVIVE: return revive(session, which);
    case BOSS_INSPIRE: return inspire(session, which);
    case BOSS_RANKS: return sendRanks(session, which);
  }
}
// The dragon is there all day. Whoever has struck it once gets his share.
const Calls DRAGON(
    "ZHONGJIMOLONG", +[](Session& session) -> ActivityCall {
      const Striker* self = strikerOf(session, WORLD_BOSS);
      return {.waits = live(session.realm, WORLD_BOSS) && (!self || !self->fights)};
    });

const Answer ASK(+[](Session& session, const C2G_BOSS_EVENT& message) {
  // The event comes from the message and later serves as an index into STAYS and BOSS_EVENT_RULES,
  // so its range is tested here.
  if (message.event >= WORLD_BOSS && message.event < BOSS_EVENTS) answer(session, message.event, message.ask);
});
// For messages that carry no event or request of their own: both are fixed here, and they go the
// same way as those of ASK.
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
    // Asked for each event, also where the hero is not inside, so that an event that is over gets
    // closed and paid without anybody visiting it.
    const bool runs = live(session.realm, which);
    // Whoever is fighting is left alone until he has finished, even if the event ends meanwhile.
    if (isFighting(session) || !isIn(session, STAYS[which])) continue;
    const Striker* self = strikerOf(session, which);
    // True in the very second in which the inspiration runs out, so that he reads of it without
    // waiting for the next regular news.
    const bool hasCalmed = self && self->inspire && self->inspireUntil == session.realm.now();
    if (!runs) {
      session.result(RESULT_BOSS_OVER);
      leaveStay(session, STAYS[which]);
    } else if (hasCalmed || isTimeFor(session, NEWS_EVERY)) {
      sendState(session, which);
    }
    if (runs && which == WORLD_BOSS && isTimeFor(session, STRIKES_EVERY)) {
      auto strikers = ranksOf(eventOf(session.realm, which), which, session.realm.now());
      std::erase_if(strikers, [&](const BossRank& each) { return each.id == heroId(session); });
      // Without this test an empty list would make the remainder below divide by zero.
      if (!strikers.empty())
        session.result(RESULT_BOSS_NEWS, {strikers[session.realm.random() % strikers.size()].name});
    }
  }
});

// An inspiration that was paid for waits.
const Paused INSPIRED(+[](Realm& realm, const Pause& pause) {
  for (const BossEvent which : {WORLD_BOSS, MONSTER_SIEGE, SECRET_LAND}) {
    for (Striker& hero : eventOf(realm, which).heroes) {
      // Moved on by the pause first, then held to the full time it is sold for, so that a pause
      // cannot lengthen it beyond that.
      pause.putOff(hero.inspireUntil);
      noLater(hero.inspireUntil, realm.now() + INSPIRE_LASTS);  // it is sold for so long
    }
    // Whoever is inside gets the new times at once.
    for (Session* player : realm.players)
      if (isIn(*player, STAYS[which])) sendState(*player, which);
  }
});

// How far the hero has come himself.
void addOwn(G2C_BOSS_EVENT& state, const Striker& self, const std::vector<BossRank>& ranks, int round, int64_t now) {
  state.damage = self.rank.damage;
  state.fights = self.fights;
  state.waitUntil = self.waitUntil;
  state.inspire = self.inspireUntil > now ? self.inspire : 0;  // the next one is the first again
  state.inspireUntil = self.inspireUntil;
  state.buff = self.buffIn(round);
  // Those without damage are not in the ranks. His rank then keeps its default.
  const auto own = std::ranges::find(ranks, self.rank.id, &BossRank::id);
  if (own != ranks.end()) state.rank = int32_t(own - ranks.begin()) + 1;
}

}  // namespace

void sendState(Session& session, BossEvent which) {
  const bool runs = live(session.realm, which);
  BossCourse& event = eventOf(session.realm, which);
  G2C_BOSS_EVENT state{.event = which, .inside = isIn(session, STAYS[which]), .openTime = event.start};
  // Sent even when the event is closed; the first of the last ranks counts as the one who killed
  // it.
  if (const auto& last = lastRanksOf(session.realm, which); !last.empty()) state.lastKill = last.front();
  if (!runs) return session.send(state);
  const int64_t now = session.realm.now();
  // Before anything is computed: healthLeft() and the ranks depend on when each monster fell.
  if (which == MONSTER_SIEGE) noteFalls(event, now);
  BossRound moment = momentOf(which, event.start, now);
  // Once the monster has fallen, the rest of the round is only waiting, so the next round is shown
  // with its pause and full health. After the last round there is none to move on to.
  const bool hasFallen = which == MONSTER_SIEGE && !moment.waits && !healthLeft(event, moment, now);
  if (hasFallen && moment.round < ConfigMonsterSiege::rounds)  // all wait for the next one
    moment = momentOf(which, event.start, moment.ends);
  auto ranks = ranksOf(event, which, now);
  // Summed over the whole list, before it is moved away and cut to the best few. addOwn() needs it
  // whole for the same reason.
  for (const BossRank& rank : ranks) state.allDamage += rank.damage;
  if (const Striker* self = strikerOf(session, which)) addOwn(state, *self, ranks, moment.round, now);
  // In the siege the best are those of this round's monster, and the list is empty while it is
  // awaited. Elsewhere the damage of the whole event counts.
  state.best = which == MONSTER_SIEGE ? strikesOn(event, moment, now) : std::move(ranks);
  state.best.resize(std::min(state.best.size(), BEST));
  state.round = moment.round;
  state.next = moment.waits ? moment.begins : 0;
  state.roundEnd = moment.ends;
  if (which == MONSTER_SIEGE) {
    state.maxHp = siegeBoss(moment.round).health;
    state.hp = healthLeft(event, moment, now);
    // Percent of the way still before the monster: 100 when it comes, 50 halfway through its time,
    // 0 at the end of the round.
    state.march = int32_t((moment.ends - now) * 100 / (ConfigMonsterSiege::round - ConfigMonsterSiege::pause));
  }
  if (which == SECRET_LAND) {
    constexpr int64_t A_PIECE = 60;  // seconds
    // One piece for each full minute since the pause ended: after 150 seconds there are 2.
    if (!moment.waits) state.uncovered = int32_t((now - moment.begins) / A_PIECE);
    // Counted from the start of the event across its rounds, one for every 7 seconds: 10 after 70
    // seconds.
    state.enemies = int32_t((now - event.start) / 7);
  }
  session.send(state);
}

}  // namespace realm
