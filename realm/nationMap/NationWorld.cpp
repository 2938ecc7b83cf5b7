/*
 * Answers who holds a point of the nation war map, who defends it and what it yields. Questions
 * about a point look first for a Hold in `holds`; without one, rivalAt works the holder out from
 * the clock, so untouched land needs no storage. Peace, income, ranking and the gatherings of
 * rivals build on that. Callers come through nationWorld(), which lets the world catch up before
 * they read it.
 */
#include "realm/nationMap/NationWorld.h"

#include <algorithm>

#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/mail/Mail.h"
#include "realm/nationMap/Forces.h"
#include "realm/nationMap/Rivals.h"
#include "realm/people/Heroes.h"

namespace realm {
namespace {

using rules = NationMapRules;
constexpr int SHARE = 10;  // a day, of the city

}  // namespace

// --- the points

bool NationWorld::isHero(Realm& realm, int64_t id) { return id && !rival(id) && isPlayer(realm, id); }

// The holder stands first and the others are drawn from his server's rivals: one queue up to grid
// level 3, two at 4 and 5, three above. The dice take holder.since, so the same people stand there
// until the point changes hands.
std::vector<WarQueue> NationWorld::garrisonAt(const WarPoint& point, const NationHolder& holder, int level,
                                              int64_t time) {
  const int worth = gridAt(point)->level;
  std::vector<WarQueue> queues;
  for (int i = 0; i < (worth <= 3 ? 1 : worth <= 5 ? 2 : 3); ++i) {
    const std::vector<Person>& friends = rivalsOf(holder.server);
    const uint32_t chance = dice(point, holder.since + i);
    const Person* person = !holder.id ? nullptr : i ? &friends[chance % friends.size()] : rival(holder.id);
    // Somebody drawn twice stands there once, so a garrison can be smaller than the count above.
    if (person && findBy(queues, &WarQueue::id, person->roleId)) continue;
    queues.push_back(garrisonOf(person, level, chance, time));
  }
  return queues;
}

NationHolder NationWorld::holderOf(Realm& realm, const WarPoint& point) const {
  const Hold* hold = findBy(holds, &Hold::point, point);
  if (!hold) return rivalAt(point, realm.now());
  const auto person = personOf(realm, hold->id);
  return {hold->id, hold->since, person->faction, serverOf(*person)};
}

std::vector<WarQueue> NationWorld::defendersOf(Realm& realm, const WarPoint& point) const {
  return defendersOf(realm, point, guardLevel(point));
}
// The level in guards matters only where the clock decides; a kept hold gives its queues as they
// are. holder.since is passed as the time, so the garrison does not depend on when somebody looks.
std::vector<WarQueue> NationWorld::defendersOf(Realm& realm, const WarPoint& point, int guards) const {
  if (const Hold* hold = findBy(holds, &Hold::point, point)) return hold->queues;
  const NationHolder holder = rivalAt(point, realm.now());
  return garrisonAt(point, holder, guards, holder.since);
}

// In the world all of a server stand together; their own city is shared out among its legions.
bool NationWorld::mayHelp(Realm& realm, int64_t hero, const WarPoint& point) const {
  const NationHolder holder = holderOf(realm, point);
  const int legion = personOf(realm, hero)->faction;
  // Legion 0 is none, and the test for it keeps a hero without one from matching a holder without
  // one. In the world the holder must be of server 0.
  return holder.id && (point.kind == CITY_POINT ? legion && legion == holder.faction : !holder.server);
}

int64_t NationWorld::strongAt(Realm& realm, const WarPoint& point) const {
  constexpr int BEST = 7;
  if (const Hold* hold = findBy(holds, &Hold::point, point)) return hold->strong;
  const NationHolder holder = rivalAt(point, realm.now());
  // A rival's stronghold is dated from the start of his hold, which is past, so infoOf reads it as
  // built at once.
  return holder.id && point.kind == WORLD_POINT && gridAt(point)->level >= BEST ? holder.since : 0;
}

bool NationWorld::isGuarded(Realm& realm, const WarPoint& point) const {
  const int64_t holder = point.kind == WORLD_POINT ? holderOf(realm, point).id : 0, now = realm.now();
  if (!holder) return false;
  // Looks at the eight neighbours; the point's own stronghold does not count. Off the map gridAt
  // gives null.
  for (int a = point.a - 1; a <= point.a + 1; ++a)
    for (int b = point.b - 1; b <= point.b + 1; ++b) {
      const WarPoint beside{WORLD_POINT, a, b};
      const NationGrid* grid = beside == point ? nullptr : gridAt(beside);
      if (grid && grid->level && infoOf(strongAt(realm, beside), now) == G2C_GUOZHAN_POINT::BUILT &&
          holderOf(realm, beside).id == holder)
        return true;
    }
  return false;
}

bool NationWorld::isRich(Realm& realm, const WarPoint& point) const {
  // Testing the faction first keeps a holder without a legion from matching a palace that has none
  // either.
  const int faction = holderOf(realm, point).faction;
  return faction && point.kind == CITY_POINT && faction == holderOf(realm, NATION_PALACE).faction;
}

int64_t NationWorld::peaceEnds(Realm& realm, const WarPoint& point) const {
  const NationHolder holder = holderOf(realm, point);
  return holder.id ? holder.since + rules::peace : 0;
}
bool NationWorld::isAtPeace(Realm& realm, const WarPoint& point) const { return peaceEnds(realm, point) > realm.now(); }

int64_t NationWorld::kingOf(Realm& realm, int server) const {
  constexpr int64_t REIGN = 2 * DAY;
  if (!server) return holderOf(realm, NATION_PALACE).id;
  const std::vector<Person>& people = rivalsOf(server);
  // The seed changes once every two days, and until then the same rival is king.
  return people[dice(server, realm.now() / REIGN) % people.size()].roleId;
}

int NationWorld::shareOf(const WarPoint& point) { return gridAt(point)->level * SHARE; }

int NationWorld::storedAt(Realm& realm, const WarPoint& point) const {
  const NationGrid& grid = *gridAt(point);
  const NationHolder holder = holderOf(realm, point);
  if (!holder.id) return 0;
  const Hold* hold = findBy(holds, &Hold::point, point);
  const int64_t since = hold ? std::max(hold->fetched, hold->since) : holder.since;
  const bool rich = isRich(realm, point);
  // Multiplying before dividing lets parts of an hour count: 100 an hour after 5400 seconds make
  // 150. The present rate applies to the whole time, even if the holder became rich midway. A
  // start ahead of the clock gives 0.
  return int(std::clamp<int64_t>((realm.now() - since) * grid.hourly(rich) / 3600, 0, grid.store(rich)));
}

std::vector<int32_t> NationWorld::petsOut(int64_t hero) const {
  std::vector<int32_t> pets;
  const auto add = [&](const std::vector<WarQueue>& queues) {
    for (const WarQueue& queue : queues)
      if (queue.id == hero)
        for (const int32_t pet : queue.queue)
          if (pet) pets.push_back(pet);
  };
  for (const Hold& hold : holds) add(hold.queues);
  for (const March& march : marches) add(march.queues);
  return pets;
}

int NationWorld::pointsOf(Realm& realm, int64_t hero) const {
  // Only an attack that he leads counts, since the leader's queue is first. An aim already his is
  // among the holds and must not count twice.
  const auto takesOne = [&](const March& march) {
    return march.type == MARCH_ATTACK && !march.queues.empty() && march.queues.front().id == hero &&
           holderOf(realm, march.aim).id != hero;
  };
  return int(std::ranges::count(holds, hero, &Hold::id) + std::ranges::count_if(marches, takesOne));
}

std::vector<std::pair<int64_t, int>> NationWorld::ranks(Realm& realm) const {
  std::map<int64_t, int> levels;
  for (const WarPoint& point : allPoints(WORLD_POINT))
    if (const int64_t id = holderOf(realm, point).id) levels[id] += gridAt(point)->level;
  std::vector<std::pair<int64_t, int>> best(levels.begin(), levels.end());
  // The map is in order of id and the sort is stable, so equal sums put the lower id first.
  std::ranges::stable_sort(best, std::greater(), &std::pair<int64_t, int>::second);
  return best;
}

// --- what rivals begin together

std::vector<NationWorld::March> NationWorld::massAttacks(Realm& realm) const {
  constexpr int64_t EVERY = 15 * 60, LASTS = 40 * 60;
  std::vector<March> all;
  for (const March& march : marches)
    if (march.gathers) all.push_back(march);
  const std::vector<Person>& friends = rivalsOf(0);
  static const auto near = [] {
    std::vector<WarPoint> points = allPoints(WORLD_POINT);
    const WarPoint city = nationCities().front();
    std::erase_if(points, [&](const WarPoint& point) {
      return calculateNeedMoveValueByType(FROM_CITY, city, point).moveValue > 3 || gridAt(point)->level < 3;
    });
    return points;
  }();
  const int64_t now = realm.now();
  // One begins every 15 minutes and lasts 40, so two or three overlap. At 6000 seconds the turns
  // are (6000 - 2400) / 900 + 1 = 5 to 6; turn 4 began at 3600 and has just ended.
  for (int64_t turn = (now - LASTS) / EVERY + 1; turn <= now / EVERY; ++turn) {
    const uint32_t chance = dice(turn);
    const WarPoint& aim = near[chance % near.size()];
    const Person &leader = friends[chance / 5 % friends.size()], &helper = friends[chance / 9 % friends.size()];
    const NationHolder holder = holderOf(realm, aim);
    // Land held by server 0 is no aim for its own rivals. A turn already kept in marches, under
    // uid -turn, is not made a second time.
    if ((holder.id && !holder.server) || findBy(marches, &March::uid, -turn)) continue;
    March march{.uid = -turn,
                .startTime = turn * EVERY,
                .endTime = turn * EVERY + LASTS,
                .start = nationCities().front(),
                .aim = aim,
                .gathers = true};
    // The leader goes in because there is no queue yet; the helper joins on an odd chance, unless
    // both draws gave the same person.
    for (const Person* person : {&leader, &helper})
      if (march.queues.empty() || (person != &leader && chance % 2))
        march.queues.push_back(garrisonOf(person, guardLevel(aim) + 2, chance, now));
    all.push_back(std::move(march));
  }
  return all;
}

// --- what the city gives

void NationWorld::share(Realm& realm) {
  // Summed first, so that a hero with several city points gets one payment and one mail.
  std::map<int64_t, int> shares;
  for (const Hold& hold : holds)
    if (hold.point.kind == CITY_POINT && isHero(realm, hold.id)) shares[hold.id] += shareOf(hold.point);
  for (const auto& [hero, points] : shares) {
    const std::string account = accountOf(realm, hero);
    realm.account(account).part<Bag>().earn(WAR_POINTS, points);
    sendMail(realm, account, MAIL_NATION_SHARE, {points});
  }
}

NationWorld& nationWorld(Realm& realm) {
  NationWorld& world = realm.common().part<NationWorld>();
  world.live(realm);
  return world;
}

}  // namespace realm
