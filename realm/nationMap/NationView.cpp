/*
 * Puts together what a hero is shown of the nation war: his own standing, the pages of the map,
 * single points and cities, his stations and marches, and the ranking. The answers are drawn from
 * the shared NationWorld, which decides on holders, stores and peace, and from the parts of the
 * hero's session. The same point can therefore look different to two heroes, as own, allied or
 * hostile ground. Most answers only read, but asking for the raids left goes through today(),
 * which starts the counts afresh on a new day.
 */
#include "realm/nationMap/NationView.h"

#include <algorithm>

#include "realm/Corrected.h"
#include "realm/nationMap/Forces.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "realm/warBase/WarBases.h"

namespace realm {
namespace {

// homeStore() counts from this time. If it lay ahead, the store would stay empty until the clock
// had caught up.
const Corrected FETCHED(+[](NationHome& home, int64_t now) { noLater(home.fetched, now); });

NationGround groundOf(Session& session, const NationWorld& world, const WarPoint& point) {
  const NationGrid* grid = gridAt(point);
  // The hero's home and the first city are his own ground, whatever the world says about a holder.
  if (grid && (grid->type == NationGrid::HOME || point == nationCities().front())) return OWN;
  if (!grid || !grid->level) return FREE;
  const NationHolder holder = world.holderOf(session.realm, point);
  if (!holder.id) return FREE;
  if (holder.id == heroId(session)) return OWN;
  const int legion = session.part<Hero>().faction;
  // In the city allies share a legion, and the test for zero keeps two heroes without one from
  // being allies. Elsewhere it is enough that the holder's server is 0.
  if (point.kind == CITY_POINT ? legion && legion == holder.faction : !holder.server) return ALLIED;
  return world.isAtPeace(session.realm, point) ? AT_PEACE : HOSTILE;
}

NationMarch marchOf(Realm& realm, const NationWorld::March& march) {
  const int64_t leader = march.queues.empty() ? 0 : march.queues.front().id;
  return {.uid = march.uid,
          .endTime = march.endTime,
          .marchType = march.type,
          .startPoint = march.start,
          .aimPoint = march.aim,
          .pointLevel = gridAt(march.aim)->level,
          .playerBody = personOf(realm, leader)->body,
          .helpList = march.queues,
          .playerId = leader};
}

}  // namespace

G2C_GUOZHAN_PLAYER NationView::player() const {
  const NationWorld& world = nationWorld(session.realm);
  const WarBase& base = warBaseOf(session);
  const WarPoint city = nationCities().front();
  // With the move value at its maximum the time is sent as 0, as nothing is growing back.
  G2C_GUOZHAN_PLAYER player{.moveValue = int32_t(base.point),
                            .lastUpdateTime = base.point < WarBase::MAX_MOVE_VALUE ? base.lastUpdateTime : 0,
                            .allResource = homeStore(),
                            .getResource = gridAt(nationHome())->hourly(),
                            .city_x = city.a,
                            .city_y = city.b,
                            .factionID = session.part<Hero>().faction,
                            .cityFightCount = raidsLeft({CITY_POINT}),
                            .worldFightCount = raidsLeft({WORLD_POINT})};
  // The sums begin with the hero's home, and each point he holds adds its store and hourly yield.
  // Only city points add to the share of the city.
  for (const NationWorld::Hold& hold : world.all()) {
    if (hold.id != heroId(session)) continue;
    player.allResource += world.storedAt(session.realm, hold.point);
    player.getResource += gridAt(hold.point)->hourly(world.isRich(session.realm, hold.point));
    if (hold.point.kind == CITY_POINT) player.cityShare += NationWorld::shareOf(hold.point);
  }
  return player;
}

G2C_GUOZHAN_PAGE NationView::page(int page) const {
  const NationWorld& world = nationWorld(session.realm);
  // Page 0 is the city, the others are parts of the world. Cells beyond the edge have no point, so
  // neighbours can be asked for without a check of their own.
  const auto at = [&](int row, int column) -> std::optional<WarPoint> {
    if (row < 1 || column < 1 || row > PAGE_CELLS || column > PAGE_CELLS) return {};
    return page ? worldPointAt(page, {row, column}) : cityPointAt({row, column});
  };
  // Worked out once for each cell, because a cell is looked at again as neighbour of up to four
  // others.
  std::vector<NationGround> grounds;
  for (int row = 1; row <= PAGE_CELLS; ++row)
    for (int column = 1; column <= PAGE_CELLS; ++column) {
      const auto point = at(row, column);
      // Cells without a point are added too, or the places of all later ones would shift.
      grounds.push_back(point ? groundOf(session, world, *point) : FREE);
    }
  const auto groundAt = [&](int row, int column) {
    // Cells lie row by row and count from 1: row 2, column 3 is found at PAGE_CELLS + 2.
    return at(row, column) ? grounds[size_t((row - 1) * PAGE_CELLS + column - 1)] : FREE;
  };
  G2C_GUOZHAN_PAGE told{.page = page};
  for (int row = 1; row <= PAGE_CELLS; ++row)
    for (int column = 1; column <= PAGE_CELLS; ++column) {
      const NationGround own = groundAt(row, column);
      // A border is drawn only around own and allied ground, where the neighbour is of another
      // kind. What lies off the page counts as free, so such ground has a border at the rim too.
      const auto edge = [own](NationGround beside) {
        return own != beside && (own == OWN || own == ALLIED) ? own : FREE;
      };
      // The order of the sides is left, above, right, below.
      const NationSides sides{own,
                              {edge(groundAt(row, column - 1)), edge(groundAt(row - 1, column)),
                               edge(groundAt(row, column + 1)), edge(groundAt(row + 1, column))}};
      told.sides.push_back(sides.code());
    }
  // The test of page keeps the city out. On the other pages each cell has to have a point, as it
  // is used without asking.
  for (int row = 1; page && row <= PAGE_CELLS; ++row)
    for (int column = 1; column <= PAGE_CELLS; ++column) {
      const WarPoint point = *at(row, column);
      const int64_t strong =
          gridAt(point)->level >= NationMapRules::strongLevel ? world.strongAt(session.realm, point) : 0;
      // The column goes before the row here. 2 stands for a finished stronghold, 1 for one whose
      // time is still to come.
      if (strong) told.strongPointList.push_back({column, row, strong <= session.realm.now() ? 2 : 1});
    }
  return told;
}

int NationView::homeStore() const {
  const NationGrid& home = *gridAt(nationHome());
  // Multiplied before it is divided, so parts of an hour count: 1800 seconds at 120 an hour make
  // 60. The result stays between nothing and what the home can store.
  const int64_t made = (session.realm.now() - session.part<NationHome>().fetched) * home.hourly() / 3600;
  return int(std::clamp<int64_t>(made, 0, home.store()));
}

G2C_GUOZHAN_POINT NationView::point(const WarPoint& point) const {
  NationWorld& world = nationWorld(session.realm);
  const int64_t hero = heroId(session);
  // The home is answered from the hero's own session, without asking the world for a holder.
  if (gridAt(point)->type == NationGrid::HOME)
    return {.point = point, .id = hero, .totalResource = homeStore(), .helpList = {bareQueue(session.realm, hero)}};
  const NationHolder holder = world.holderOf(session.realm, point);
  G2C_GUOZHAN_POINT told{.point = point,
                         .id = holder.id,
                         .factionID = holder.faction,
                         .serverID = holder.server,
                         .totalResource = world.storedAt(session.realm, point),
                         .cz_buff = world.isGuarded(session.realm, point),
                         .gw_buff = world.isRich(session.realm, point),
                         .helpList = world.defendersOf(session.realm, point),
                         .peace = world.peaceEnds(session.realm, point)};
  // The holder has to come first in the list: a, b, holder, c becomes holder, a, b, c. If he has
  // no queue there, a bare one stands in for him.
  const auto owner = std::ranges::find(told.helpList, holder.id, &WarQueue::id);
  if (owner != told.helpList.end())
    std::rotate(told.helpList.begin(), owner, owner + 1);
  else if (holder.id)
    told.helpList.insert(told.helpList.begin(), bareQueue(session.realm, holder.id));
  told.strongPointInfo = NationWorld::infoOf(world.strongAt(session.realm, point), session.realm.now());
  return told;
}

G2C_GUOZHAN_CITY NationView::city(int server) const {
  const NationWorld& world = nationWorld(session.realm);
  // Servers are counted from 0 here, but the answer carries the number that starts at
  // FIRST_NATION_SERVER.
  G2C_GUOZHAN_CITY told{.serverID = FIRST_NATION_SERVER + server};
  // A server's resource is the sum of the stores of all world points that lie nearest to it.
  for (const WarPoint& point : allPoints(WORLD_POINT))
    if (nearestServer(point) == server) told.resource += world.storedAt(session.realm, point);
  const int64_t king = world.kingOf(session.realm, server);
  if (king) told.king = bareQueue(session.realm, king);
  return told;
}

G2C_GUOZHAN_MY_POINTS NationView::points() const {
  const int64_t hero = heroId(session), now = session.realm.now();
  G2C_GUOZHAN_MY_POINTS told;
  // Each Hold is a copy, so the queue found in it may only be used within the same pass.
  for (NationWorld::Hold hold : nationWorld(session.realm).all()) {
    const WarQueue* queue = hold.queueOf(hero);
    if (hold.id != hero && !queue) continue;
    // Passed on only for points that the hero holds himself, not for those he merely guards.
    const bool built = hold.strongPointInfo(now) == G2C_GUOZHAN_POINT::BUILT;
    told.points.push_back(
        {hold.point, queue ? queue->queue : std::vector<int32_t>(), hold.id == hero, hold.id == hero && built});
  }
  // Stable, so points of the same kind keep the order in which the world has them.
  std::ranges::stable_sort(told.points, {}, [](const NationStation& each) { return each.pointInfo.kind; });
  return told;
}

G2C_GUOZHAN_QUEUES NationView::queues() const {
  G2C_GUOZHAN_QUEUES told;
  for (const NationWorld::March& march : nationWorld(session.realm).allMarches())
    if (findBy(march.queues, &WarQueue::id, heroId(session)))
      (march.gathers ? told.gathering : told.marches).push_back(marchOf(session.realm, march));
  return told;
}

G2C_GUOZHAN_MASS_ATTACKS NationView::massAttacks() const {
  G2C_GUOZHAN_MASS_ATTACKS told;
  for (const NationWorld::March& march : nationWorld(session.realm).massAttacks(session.realm))
    told.attacks.push_back(marchOf(session.realm, march));
  return told;
}

G2C_GUOZHAN_RANK NationView::rank() const {
  constexpr size_t SHOWN = 100;
  G2C_GUOZHAN_RANK told;
  // An id without a person is skipped and takes no place among those shown.
  for (const auto& [id, levels] : nationWorld(session.realm).ranks(session.realm))
    if (const auto person = told.list.size() < SHOWN ? personOf(session.realm, id) : std::nullopt)
      told.list.push_back({id, person->roleName, person->level, person->body});
  return told;
}

void NationView::tellBought(int count) const {
  session.part<Hero>().saveRecord.names()[NationMapRules::buyPoint] = count;
  sendHero(session);
}
NationDay& NationView::today() const {
  NationDay& own = session.part<NationDay>();
  // On a new day everything but the day itself goes back to its defaults, and the client hears
  // that nothing has been bought yet.
  if (!session.realm.isNewDay(own.day)) return own;
  own = {.day = own.day};
  tellBought(0);
  return own;
}

int NationView::raidsLeft(const WarPoint& point) const {
  // Read through today(), so raids of an earlier day don't count. Kinds of points start at 1, the
  // counts at 0.
  return NationMapRules::raids - today().raids.at(size_t(point.kind) - 1);
}

}  // namespace realm
