/*
 * Tells who is in a mine at a given time, what the mine yields and how long legions have held it.
 * Mines that no hero has touched store nothing: turnAt works out their holder from the clock and
 * the mine's number alone. relicHoldAt puts the heroes' stored holds before that, and the records
 * for players are built on it. The time of heroes goes into `served` by serve when a stay closes,
 * and relicSeconds adds it to the running stays and to the turns of the clock.
 */
#include "realm/relicMine/Mines.h"

#include <algorithm>

#include "realm/Days.h"
#include "realm/bonds/CombatTeams.h"
#include "realm/pay/Pay.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "realm/relicMine/Holders.h"
#include "realm/relicMine/Raids.h"
#include "realm/role/Hero.h"
#include "rules/Functions.h"

namespace realm {
namespace {

using op = opRelicExploreConfig;

constexpr int64_t PAUSE = 3600;          // at most, until somebody new comes to a mine
constexpr int64_t BOX_EVERY = 3 * 3600;  // a mine may hold one in each such time
constexpr int64_t FIGHT = 60;            // others fight so long before they are in
constexpr int MINES = op::areas * op::minesOfArea;

// Counts the mines from 0 in the order of relicPlaces: with 10 mines in an area, mine 3 of area 2
// is number 12.
int numberOf(const RelicPlace& place) { return (place.relicAreaID - 1) * op::minesOfArea + place.relicID - 1; }

// Everybody in a legion of this server who is old enough comes to one mine alone, so that nobody holds two.
const std::vector<Person>& miners() {
  // Built once and then left alone, since turnAt picks people by their position in this list:
  // another order would change all holders.
  static const auto all = [] {
    std::vector<Person> members;
    for (const auto& [id, legion] : legions())
      if (!legion.server) std::ranges::copy_if(residentsAtFirstOf(legion), std::back_inserter(members), &mayMine);
    return members;
  }();
  return all;
}

// No two mines change hands at the same time.
int64_t phaseOf(const RelicPlace& place) { return numberOf(place) * 1237; }

// The turn's number and the mine seed the dice, so each moment of a turn gives the same holder, as
// long as the dice are thrown in the same order. With 14400 seconds of holding, a turn takes
// 18000: the holder comes within the first 3600 and is gone before the next turn begins.
RelicHold turnAt(const RelicPlace& place, int64_t time) {
  const int mine = numberOf(place);
  const int64_t lasts = lastsIn(place), turn = lasts + PAUSE, phase = phaseOf(place);
  const int64_t number = (time + phase) / turn;
  // Every person at a distance of MINES belongs to the same mine. With 10 mines and 25 miners,
  // mine 4 has (25 + 5) / 10 = 3 of them, at 4, 14 and 24.
  const size_t turns = (miners().size() + size_t(MINES - 1 - mine)) / MINES;  // each has miners of its own
  if (!turns) return {.place = place};
  std::mt19937 dice(uint32_t(number * MINES + mine));
  const size_t miner = dice() % turns * MINES + size_t(mine);
  const bool isEmpty = dice() % 4 == 0,
             isSafe = relicTypeAt(place.relicID) == opRelicMineType::Small && dice() % 4 == 0;
  const int64_t since = number * turn - phase + dice() % PAUSE;
  if (isEmpty || time < since || time >= since + lasts) return {.place = place};
  return {.place = place,
          .who = miners()[miner].roleId,
          .produceType = relicProduceType(1 + int(dice() % RELIC_CHOICES), isSafe),
          .since = since,
          .until = since + lasts};
}

// A box turns up in one of three spans of BOX_EVERY.
std::optional<std::pair<size_t, int64_t>> boxIn(const RelicPlace& place, int64_t number) {
  std::mt19937 dice(luckOf(uint32_t(number * MINES + numberOf(place) + 77), number * BOX_EVERY));
  if (dice() % 3) return {};
  // Kept whole, because the number of prizes depends on the level, and prizeOfBox cuts it down to
  // that.
  const size_t which = dice();
  return std::pair{which, number * BOX_EVERY + int64_t(dice() % BOX_EVERY)};
}
std::optional<Prize> prizeOfBox(const RelicPlace& place, int level, size_t which) {
  const RelicOutput* output = getRelicConfigByTypeAndLv(relicTypeAt(place.relicID), level);
  const std::vector<Prize> prizes = output ? output->prizeBox : std::vector<Prize>();
  return prizes.empty() ? std::nullopt : std::optional(prizes[which % prizes.size()]);
}

}  // namespace

bool mayMine(const Person& person) { return person.level >= functionOf(op::function).level; }

bool RelicMines::isLocked(const RelicPlace& place, int64_t now) const {
  const Lock* lock = findBy(locks, &Lock::place, place);
  return lock && lock->until > now;
}

const std::vector<RelicPlace>& relicPlaces() {
  static const auto all = [] {
    std::vector<RelicPlace> places;
    for (int area = 1; area <= op::areas; ++area)
      for (int id = 1; id <= op::minesOfArea; ++id) places.push_back({area, id});
    return places;
  }();
  return all;
}

int64_t lastsIn(const RelicPlace& place) {
  constexpr int USUAL = 240;  // minutes
  // Read at level 1, so that a mine lasts equally long for everybody.
  const RelicOutput* output = getRelicConfigByTypeAndLv(relicTypeAt(place.relicID), 1);
  return int64_t(output ? output->pTime : USUAL) * 60;
}

// Whoever would have come while a hero was there has turned round.
RelicHold relicHoldAt(Realm& realm, const RelicPlace& place, int64_t time) {
  const RelicHold* hold = findBy(relicMines(realm).holds, &RelicHold::place, place);
  if (hold && time >= hold->since && time < hold->until) return *hold;
  const RelicHold turn = turnAt(place, time);
  // A turn that began before the hero's end is left out as a whole. If he went at 5000, somebody
  // due from 4000 to 18400 does not show up, and the mine is empty until the next turn's holder
  // comes.
  return hold && turn.since < hold->until ? RelicHold{.place = place} : turn;
}

RelicHold relicHoldOf(Realm& realm, int64_t player) {
  // An empty mine has 0 as its holder, so this needs a real player's number.
  for (const RelicPlace& place : relicPlaces())
    if (const RelicHold hold = relicHoldAt(realm, place, realm.now()); hold.who == player) return hold;
  return {};
}

RelicFeast relicFeast(Session& session, const RelicHold& hold, int64_t until) {
  for (const int64_t time : {hold.since, until}) {
    const auto activities = activitiesAt(session, time);
    const RechargeActivity* week = findBy(activities, &RechargeActivity::name, RelicFeast::activity);
    if (week && findBy(week->tiers, &RechargeActivity::Tier::falg, RelicFeast::falg)) return {week->begin, week->end};
  }
  return {};
}

std::vector<Prize> relicBoxes(const RelicHold& hold, int level, int64_t until) {
  std::vector<Prize> found;
  if (isRelicProtected(hold.produceType)) return found;
  // The spans at both ends are only partly his, so the box's own moment decides. From 10000 to
  // 22000 the spans 0 to 2 are searched: a box at 9000 came too early, one at 22500 comes too
  // late.
  for (int64_t number = hold.since / BOX_EVERY; number <= until / BOX_EVERY; ++number)
    if (const auto box = boxIn(hold.place, number); box && box->second >= hold.since && box->second < until)
      if (const auto prize = prizeOfBox(hold.place, level, box->first)) found.push_back(*prize);
  return found;
}

int legionBuff(Realm& realm, const RelicHold& hold) {
  const auto holder = personOf(realm, hold.who);
  if (!holder || !holder->faction) return 0;
  int beside = 0;
  // Counts the neighbours as they are now: two mates in the same area give twice besideMate.
  for (int id = 1; id <= op::minesOfArea; ++id) {
    const RelicHold other = relicHoldAt(realm, {hold.place.relicAreaID, id}, realm.now());
    const auto mate = other.who && other.who != hold.who ? personOf(realm, other.who) : std::nullopt;
    beside += mate && mate->faction == holder->faction;
  }
  return beside * op::besideMate;
}

RelicMineRecord relicRecord(Session& session, const RelicPlace& place) {
  Realm& realm = session.realm;
  const int64_t now = realm.now();
  const RelicHold hold = relicHoldAt(realm, place, now);
  RelicMineRecord record{.place = place, .relicType = relicTypeAt(place.relicID)};
  const RelicHold next = relicHoldAt(realm, place, now + FIGHT);
  // The mine also looks locked in the last minute before the clock brings somebody new, as if
  // there were a fight.
  record.lockState = relicMines(realm).isLocked(place, now) || (next.who && next.who != hold.who);
  const auto holder = hold.who ? personOf(realm, hold.who) : std::nullopt;
  if (!holder) return record;
  const RelicTroop own = defendersOf(realm, hold.who);
  record.playerInfo = {.roleId = hold.who,
                       .name = holder->roleName,
                       .level = holder->level,
                       .factionId = holder->faction,
                       .factionName = holder->factionName,
                       .factionBuff = legionBuff(realm, hold),
                       .force = own.force,
                       .body = holder->body};
  record.defenceQueue = own.queue;
  for (const RelicTroop& mate : helpersOf(realm, hold.who))
    record.teamDefendList.push_back({mate.leader.roleName, mate.leader.body, mate.force, mate.queue});
  record.produceType = hold.produceType;
  record.occupationTime = hold.since;
  if (const RelicOutput* output = getRelicConfigByTypeAndLv(record.relicType, holder->level)) {
    record.produce = relicProduce(*output, hold.produceType);
    record.produce.count =
        int32_t(relicYield(*output, hold.produceType, hold.since, now, relicFeast(session, hold, now)));
  }
  const auto box = isRelicProtected(hold.produceType) ? std::nullopt : boxIn(place, now / BOX_EVERY);
  // Shows a box that is still to come in the present span, before the holder's time ends. Later
  // spans are not looked at.
  if (box && box->second >= now && box->second < hold.until)
    if (const auto prize = prizeOfBox(place, holder->level, box->first)) record.prizeInfo = {prize->entry, box->second};
  return record;
}

// --- how long legions hold mines

int64_t weekBegins(int64_t time) { return midnightOf(mondayOf(weekOf(dayAt(time)))); }
// Eight days on lies within the following week, and weekBegins goes back from there to its Monday.
static int64_t weekEnds(int64_t week) { return weekBegins(week + 8 * DAY); }

static int servedBy(Realm& realm, int64_t hero, int32_t noted) {
  // Both 0 and UNKNOWN fall back on the legion that the hero is in now.
  if (noted > 0) return noted;
  const std::string account = accountOf(realm, hero);
  return account.empty() ? 0 : realm.account(account).part<Hero>().faction;
}
int servedBy(Realm& realm, const RelicHold& hold) {
  // A closed hold has no account any more. Its time stands in `served` already, and relicSeconds
  // would count it twice.
  return hold.account.empty() ? 0 : servedBy(realm, hold.who, hold.legion);
}
int servedBy(Realm& realm, const RelicMines::Served& served) { return servedBy(realm, served.who, served.legion); }

RelicMines::Served& servedIn(Realm& realm, int64_t week, int64_t who, int legion) {
  auto& served = relicMines(realm).served;
  for (RelicMines::Served& own : served)
    if (own.week == week && own.who == who && own.legion == legion) return own;
  // The reference points into a vector that may grow here, so it must be used before the next
  // call.
  return served.emplace_back(RelicMines::Served{.who = who, .week = week, .legion = legion});
}

// A night in a mine may belong to two weeks.
void serve(Realm& realm, const RelicHold& hold, int64_t until) {
  const int legion = servedBy(realm, hold);
  if (!legion) return;
  // From Sunday 22:00 to Monday 2:00 each week gets two hours. Weeks before `settled` get nothing
  // more, as their rewards have been given.
  for (int64_t week = weekBegins(hold.since); week < until; week = weekEnds(week))
    if (week >= relicMines(realm).settled)
      servedIn(realm, week, hold.who, legion).seconds += std::min(until, weekEnds(week)) - std::max(hold.since, week);
}

std::map<int64_t, int64_t> relicSeconds(Realm& realm, const Legion& legion, int64_t week) {
  const int64_t end = std::min(realm.now(), weekEnds(week));
  std::map<int64_t, int64_t> seconds;
  const auto count = [&](const RelicHold& hold) {
    seconds[hold.who] += std::max<int64_t>(0, std::min(end, hold.until) - std::max(week, hold.since));
  };
  for (const RelicPlace& place : relicPlaces()) {
    const int64_t turn = lastsIn(place) + PAUSE;
    // Goes one turn past the end, so that a turn that has only partly passed is not missed;
    // `count` cuts off what lies outside the week.
    for (int64_t time = week; time < end + turn; time += turn) {
      // Somewhere in each turn its holder is there, if there is one.
      const int64_t phase = phaseOf(place), begin = (time + phase) / turn * turn - phase;
      // PAUSE after the beginning, whoever comes in this turn has arrived. relicHoldAt would not
      // do here: it also leaves out the turns that were over before a hero came.
      const RelicHold hold = turnAt(place, begin + PAUSE);
      const RelicHold* hero = findBy(relicMines(realm).holds, &RelicHold::place, place);
      const bool isThere = hold.who && !(hero && hold.since < hero->until && hold.until > hero->since);
      if (isThere) count(hold);
    }
  }
  const std::vector<Person> members = residentsOf(realm, legion);
  // This must come before the heroes' time is added. The clock's people count by their present
  // membership, but heroes by the legion they served, even if they have left it.
  std::erase_if(seconds, [&](const auto& held) { return !findBy(members, &Person::roleId, held.first); });
  for (const RelicMines::Served& own : relicMines(realm).served)
    if (own.week == week && servedBy(realm, own) == legion.Id) seconds[own.who] += own.seconds;
  for (const RelicHold& hold : relicMines(realm).holds)
    if (servedBy(realm, hold) == legion.Id) count(hold);  // he is still there
  return seconds;
}

}  // namespace realm
