/*
 * Works out how the events with a common enemy stand at a given moment, without playing them
 * through: what the strangers have dealt follows from their ids, their force and the time passed.
 * Stored are the heroes' part, the moments when siege monsters fell and the last ranks. live()
 * comes first, as it pays and closes an event that is over and notes the start of the present one.
 * Then momentOf() finds the round, and healthLeft(), ranksOf() and strikesOn() join strangers and
 * heroes. For the siege noteFalls() has to run before them, since a noted fall ends the strangers'
 * strikes.
 */
#include "realm/bossEvents/BossCourse.h"

#include <algorithm>
#include <array>
#include <set>

#include "realm/Corrected.h"
#include "realm/Days.h"
#include "realm/calendar/Calendar.h"
#include "realm/mail/Mail.h"
#include "realm/people/Strangers.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr size_t OTHERS = 50;

// One entry for each event, at the place that its BossEvent value gives.
struct AllEvents {
  static constexpr auto NAME = "bossEvents";
  std::vector<BossCourse> events = std::vector<BossCourse>(BOSS_EVENTS);
  FIELDS(events)
};

const Corrected WAITS(+[](AllEvents& all, int64_t now) {
  for (BossCourse& event : all.events)
    for (Striker& hero : event.heroes) {
      noLater(hero.inspireUntil, now + INSPIRE_LASTS);
      // The place of the entry in the vector tells which event it is, and so which wait applies.
      noLater(hero.waitUntil, now + BOSS_EVENT_RULES[&event - all.events.data()].wait);
    }
});

int64_t damageOf(const Person& person, int64_t seconds, BossEvent event) {
  // Seconds between two strikes. The id spreads them, so that not everybody strikes at the same
  // pace: in the siege and the secret land it is 50 to 89 seconds.
  const int64_t every = event == WORLD_BOSS ? DAY / (DRAGON_FIGHTS - person.roleId % 25) : 50 + person.roleId % 40;
  // Dividing first counts whole strikes only, each worth a quarter of his force. With id 10 he
  // strikes every 60 seconds there: after 150 seconds and with a force of 1000 that makes 2
  // strikes and 500 damage.
  return seconds / every * person.combateForce / 4;
}

// For how long others have struck in that round: not before its monster has come, nor after it has fallen.
int64_t struckFor(const BossCourse& event, BossEvent which, int round, int64_t now) {
  // The first round is moved on by whole rounds. If a round took 300 seconds, 30 of them pause,
  // then 400 seconds after the start round 1 would have been struck for 270 and round 2 for 70. A
  // round still to come gives 0.
  const BossRound first = momentOf(which, event.start, event.start);
  const int64_t earlier = (round - 1) * (first.ends - event.start), fell = event.fell.at(size_t(siegeBoss(round).Id));
  int64_t until = std::min(now, first.ends + earlier);
  if (which == MONSTER_SIEGE && fell) until = std::min(until, fell);
  return std::max<int64_t>(until - first.begins - earlier, 0);
}

std::vector<BossRank> sorted(std::vector<BossRank> all) {
  std::erase_if(all, [](const BossRank& rank) { return rank.damage == 0; });
  // Stable, so that with equal damage strangers stay ahead of heroes, who are added after them.
  std::ranges::stable_sort(all, std::greater(), &BossRank::damage);
  return all;
}

std::vector<BossRank> lastRanks(BossEvent which, BossCourse& event) {
  const int64_t over = event.start + rowOf(which).minutes * 60;
  // One second early, because the end itself may already count as a further round. For ranksOf()
  // that does no harm, as a round that just begins adds 0.
  if (which == MONSTER_SIEGE) noteFalls(event, over - 1);
  return ranksOf(event, which, over);
}

// Whoever has fought is paid by his place. An inspiration that was bought lasts on.
void end(Realm& realm, BossEvent which, BossCourse& event) {
  auto ranks = lastRanks(which, event);
  for (const Striker& hero : event.heroes) {
    // For a hero without damage this is one past the last place, as sorted() has dropped him; the
    // next line passes him over.
    const auto place = std::ranges::find(ranks, hero.rank.id, &BossRank::id) - ranks.begin() + 1;
    if (!hero.rank.damage) continue;
    // Place 10 is worth 3: 30000 coins, 30 diamonds, 3 star stones and 3 chests, besides one for
    // each monster found.
    const int worth = place <= 3 ? 4 : place <= 10 ? 3 : place <= 30 ? 2 : 1;
    constexpr MailTitle TITLES[BOSS_EVENTS]{MAIL_DRAGON, MAIL_SIEGE_OF_MONSTERS, MAIL_SECRET_LAND};
    sendMail(realm, hero.account, TITLES[which], {hero.rank.damage, place},
             {{COINS, 10000 * worth}, {DIAMONDS, 10 * worth}, {STAR_STONE, worth}, {CHEST, worth + hero.found}});
  }
  // Cut only now, since places beyond the fiftieth are paid as well.
  ranks.resize(std::min(ranks.size(), RANKED));
  // Everything not named here starts afresh, also the falls and `looked`. Heroes who are carried
  // over keep their inspiration but no damage.
  BossCourse next{.best = std::move(ranks), .last = event.start};
  for (const Striker& hero : event.heroes)
    if (hero.inspireUntil > realm.now())
      next.heroes.push_back({.account = hero.account,
                             .rank = {hero.rank.id, hero.rank.name, hero.rank.body},
                             .inspire = hero.inspire,
                             .inspireUntil = hero.inspireUntil});
  event = std::move(next);
}

}  // namespace

const CalendarRow& rowOf(BossEvent event) { return calendarRow(BOSS_EVENT_RULES[event].calendar); }
const MonAggressBoss& siegeBoss(int round) {
  static const auto rows = tableRows<MonAggressBoss>("BossEvents/MonAggressBoss.csv");
  static const MonAggressBoss NOBODY;
  // A round outside the siege takes the nearest monster, and a missing row gives NOBODY, so
  // callers need not test for null.
  const auto* boss = findBy(rows, &MonAggressBoss::Id, std::clamp(round, 1, ConfigMonsterSiege::rounds));
  return boss ? *boss : NOBODY;
}
const std::vector<SecretLandRiddle>& riddles() {
  static const auto rows = tableRows<SecretLandRiddle>("BossEvents/riddles.csv");
  return rows;
}

const std::vector<Person>& othersIn(BossEvent event, int64_t start) {
  constexpr int NUMBERS = 900'000;
  thread_local std::array<std::pair<int64_t, std::vector<Person>>, BOSS_EVENTS> known;
  // Kept for one start of each event. A call with another start refills the same list, so the
  // reference should not be held across such a call.
  auto& [begun, others] = known.at(size_t(event));
  if (!becomes(begun, start) && !others.empty()) return others;
  others.clear();
  // The start seeds the dice, so the same strangers come back whenever the list has to be made
  // again. Without that, ranks would change in the middle of an event.
  std::mt19937 dice(uint32_t(start / 60) + uint32_t(event));
  std::set<std::string> names;  // each once: a list has nothing else to tell them apart
  while (others.size() < OTHERS)
    if (Person person = stranger(int(dice() % NUMBERS)); names.insert(person.roleName).second)
      others.push_back(std::move(person));
  return others;
}
BossRound momentOf(BossEvent event, int64_t start, int64_t now) {
  if (event == WORLD_BOSS) return {};
  const bool siege = event == MONSTER_SIEGE;
  const int64_t length = siege ? ConfigMonsterSiege::round : opSecretLandConfig::round,
                pause = siege ? ConfigMonsterSiege::pause : opSecretLandConfig::pause;
  // With rounds of 300 seconds and a pause of 30, 400 seconds after the start would be round 2
  // with `since` 100: it began to be fought 70 seconds ago and ends in 200.
  const int64_t passed = now - start, since = passed % length;
  return {.round = int(passed / length) + 1,
          .since = since,
          .begins = now - since + pause,
          .ends = now - since + length,
          .waits = since < pause};
}

BossCourse& eventOf(Realm& realm, BossEvent which) { return realm.common().part<AllEvents>().events.at(size_t(which)); }

int64_t healthLeft(const BossCourse& event, const BossRound& moment, int64_t now) {
  const MonAggressBoss& boss = siegeBoss(moment.round);
  // Heroes' damage is stored, that of the strangers computed up to `now`. Together they may exceed
  // the health, hence the floor of 0.
  int64_t dealt = event.dealt.at(size_t(boss.Id));
  for (const Person& person : othersIn(MONSTER_SIEGE, event.start))
    dealt += damageOf(person, struckFor(event, MONSTER_SIEGE, moment.round, now), MONSTER_SIEGE);
  return std::max<int64_t>(boss.health - dealt, 0);
}

void noteFalls(BossCourse& siege, int64_t now) {
  constexpr int64_t STEP = 10;  // seconds
  const auto look = [&siege](int64_t time) {
    const BossRound moment = momentOf(MONSTER_SIEGE, siege.start, time);
    int64_t& fell = siege.fell.at(size_t(siegeBoss(moment.round).Id));
    if (!fell && !moment.waits && !healthLeft(siege, moment, time)) fell = time;
  };
  // Goes back over the time when nobody looked, in steps of 10 seconds, so that a fall is noted in
  // its own round. `looked` may end a little after `now`, which is why `now` itself is looked at
  // once more.
  for (siege.looked = std::max(siege.looked, siege.start); siege.looked < now; siege.looked += STEP) look(siege.looked);
  look(now);
}

std::vector<BossRank> ranksOf(const BossCourse& event, BossEvent which, int64_t now) {
  const BossRound moment = momentOf(which, event.start, now);
  const auto dealtBy = [&](const Person& person) {
    // The world boss has no rounds, so there the whole time since the start counts.
    int64_t dealt = moment.round ? 0 : damageOf(person, now - event.start, which);
    for (int round = 1; round <= moment.round; ++round)
      dealt += damageOf(person, struckFor(event, which, round, now), which);
    return dealt;
  };
  std::vector<BossRank> all;
  for (const Person& person : othersIn(which, event.start))
    all.push_back({person.roleId, person.roleName, person.body, dealtBy(person)});
  for (const Striker& hero : event.heroes) all.push_back(hero.rank);
  return sorted(std::move(all));
}

const std::vector<BossRank>& lastRanksOf(Realm& realm, BossEvent which) {
  BossCourse& event = eventOf(realm, which);
  const int64_t last = lastStart(realm, rowOf(which));
  if (!event.last) event.last = last;                        // an earlier version did not note it
  const bool isOld = std::abs(event.last - last) > DAY / 2;  // a journey moves it by hours
  if (!last || (!event.best.empty() && !isOld)) return event.best;
  event.last = last;
  // Nobody noted that event, so it is worked out in a course of its own without heroes. The falls
  // found on the way do not touch the present one.
  BossCourse unseen{.start = last};
  event.best = lastRanks(which, unseen);
  event.best.resize(std::min(event.best.size(), RANKED));
  return event.best;
}

std::vector<BossRank> strikesOn(const BossCourse& event, const BossRound& moment, int64_t now) {
  std::vector<BossRank> all;
  if (moment.waits) return all;
  for (const Person& person : othersIn(MONSTER_SIEGE, event.start))
    all.push_back({person.roleId, person.roleName, person.body,
                   damageOf(person, struckFor(event, MONSTER_SIEGE, moment.round, now), MONSTER_SIEGE)});
  for (const Striker& hero : event.heroes)
    if (hero.struckIn == moment.round) all.push_back({hero.rank.id, hero.rank.name, hero.rank.body, hero.struck});
  // Nobody can have taken more from the monster than it had, though his strikes may add up to
  // more.
  for (BossRank& rank : all) rank.damage = std::min<int64_t>(rank.damage, siegeBoss(moment.round).health);
  return sorted(std::move(all));
}

bool live(Realm& realm, BossEvent which) {
  BossCourse& event = eventOf(realm, which);
  const int64_t start = startNow(realm, rowOf(which));
  // 0 after end() has put a new course in place, so the day is taken from the start noted since.
  if (!event.day) event.day = dayAt(event.start);
  // A journey moves the midnight from which the world boss is there all day.
  const bool goesOn = which == WORLD_BOSS && start ? !realm.isNewDay(event.day) : event.start == start;
  // Also reached when nothing is on now: `start` is 0 then and differs from the one noted. end()
  // must read the old course before the new start is written.
  if (event.start && !goesOn) end(realm, which, event);
  event.start = start;
  return start != 0;
}

Striker* strikerOf(Session& session, BossEvent which) {
  return findBy(eventOf(session.realm, which).heroes, &Striker::account, session.name);
}
// Adding a hero can move the others in memory, so a Striker reference from before this call may no
// longer hold.
Striker& joined(Session& session, BossEvent which) {
  if (Striker* known = strikerOf(session, which)) return *known;
  const PersonRecord self = heroRecord(session);
  return eventOf(session.realm, which)
      .heroes.emplace_back(Striker{.account = session.name, .rank = {self.roleId, self.roleName, self.body}});
}

}  // namespace realm
