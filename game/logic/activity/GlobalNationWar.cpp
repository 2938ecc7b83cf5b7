/*
 * Keeps the state of the war between nations in the one object that nationWar() returns. The
 * handlers in NationNews write each message into it, replace player names by those the hero knows,
 * and then fire the event. The methods of GlobalNationWar read that state to ask for map pages and
 * to weigh the cost of a march against the player's moves. News of the player matters most: a
 * change of city turns the map to the new place and drops the cost told for the old one.
 */
#include "game/logic/activity/GlobalNationWar.h"

#include <algorithm>

#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/KnownAs.h"
#include "game/logic/text/Localize.h"
#include "game/net/GameNetDispatcher.h"

std::string nationPointName(const WarPoint& point) {
  // The palace comes first, or it would be named by its kind and coordinates like other points.
  if (point == NATION_PALACE) return Localize_cns("GLOBAL_NATION_WAR_PALACE");
  return Localize_cns(point.kind == CITY_POINT ? "GLOBAL_NATION_WAR_TITIL8" : "GLOBAL_NATION_WAR_TITIL7", point.a,
                      point.b);
}

// Takes the order by value, so the caller's own keeps its zeros; only the copy loses them from the
// queue.
WarOrder marching(WarOrder order) {
  std::erase(order.fightQueue, 0);
  return order;
}

const MsgTransform POINT_NAME(27, [](const Value& number, const Value*, bool&) {
  return nationPointName(pointOfNumber(int(number.whole())));
});

// Serves whatever has a name and an id, and changes it in place, so it is run on the stored copy
// and not on the message.
template <class Player>
void nameBy(Player& player) {
  player.name = knownAs(player.name, player.id);
}
void nameThose(std::vector<NationMarch>& marches) {
  for (NationMarch& march : marches) std::ranges::for_each(march.helpList, nameBy<WarQueue>);
}

// What the server tells.
struct NationNews {
  static void onServer(const G2C_GUOZHAN_SERVER& message) {
    nationWar().turnToOwnCity();
    followTo<C2G_GUOZHAN_ASK>(message, GLOBAL_NATION);
  }
  static void onPlayer(const G2C_GUOZHAN_PLAYER& message) {
    GlobalNationWar& war = nationWar();
    // Compared before the player is overwritten. The first news counts as a move too.
    const bool moved = !war.player || war.player->city() != message.city();
    war.player = message;
    if (moved) {
      war.turnToOwnCity();
      // The cost was told for a march from the old city.
      war.checked.reset();
    }
    FireEvent(NATION_PLAYER);
  }
  static void onPage(const G2C_GUOZHAN_PAGE& message) {
    nationWar().pages[message.page] = message;
    FireEvent(NATION_PAGE, {message.page});
  }
  // For a point that is not on the maps, the former point stays and no event is fired.
  static void onPoint(const G2C_GUOZHAN_POINT& message) {
    if (!gridAt(message.point)) return;  // this client's maps do not have it yet
    nationWar().point = message;
    std::ranges::for_each(nationWar().point->helpList, nameBy<WarQueue>);
    FireEvent(NATION_POINT);
  }
  static void onCity(const G2C_GUOZHAN_CITY& message) {
    // The assignment yields the stored city, so the king is renamed there.
    nameBy((nationWar().cities[message.serverID] = message).king);
    FireEvent(NATION_CITY);
  }
  static void onPoints(const G2C_GUOZHAN_MY_POINTS& message) {
    nationWar().stations = message.points;
    FireEvent(NATION_POINTS);
  }
  static void onQueues(const G2C_GUOZHAN_QUEUES& message) {
    GlobalNationWar& war = nationWar();
    // The first report sets no tips off, since each march in it would look new. It has to come
    // before the queues are overwritten, as the old ones are compared with the message.
    if (std::exchange(war.knowsQueues_, true)) tellNew(war.queues, message);
    war.queues = message;
    nameThose(war.queues.marches);
    nameThose(war.queues.gathering);
    FireEvent(NATION_QUEUES);
  }
  // Whether an order was obeyed only shows here, so the player hears nothing of it before.
  static void tellNew(const G2C_GUOZHAN_QUEUES& before, const G2C_GUOZHAN_QUEUES& now) {
    // Looks in both old lists, so a march that goes from gathering to marching under the same uid
    // is not told twice. Marches home are left out.
    const auto isNew = [&](const NationMarch& march) {
      return march.marchType != MARCH_HOME && !findBy(before.marches, &NationMarch::uid, march.uid) &&
             !findBy(before.gathering, &NationMarch::uid, march.uid);
    };
    // One tip however many gatherings are new, but one for each new march: two of each give three
    // tips.
    if (std::ranges::any_of(now.gathering, isNew)) tip("GLOBAL_NATION_WAR_CONTENT48");
    for (const NationMarch& march : now.marches)
      if (isNew(march))
        tip(march.marchType == MARCH_SOLDIERS ? "NATIONWAR_BUILD_CONTENT80" : "GLOBAL_NATION_WAR_CONTENT49");
  }
  static void onMassAttacks(const G2C_GUOZHAN_MASS_ATTACKS& message) {
    nationWar().massAttacks = message.attacks;
    nameThose(nationWar().massAttacks);
    FireEvent(NATION_MASS_ATTACKS);
  }
  static void onRank(const G2C_GUOZHAN_RANK& message) {
    nationWar().ranks = message.list;
    std::ranges::for_each(nationWar().ranks, nameBy<NationRank>);
    FireEvent(NATION_RANK);
  }
  static void onGold(const G2C_GUOZHAN_GOLD& message) {
    nationWar().nationPoint = message.points;
    FireEvent(NATION_GOLD);
  }
  static void onCost(const G2C_GUOZHAN_COST& message) {
    // Kept together with its aim, so that costFromCity can tell whether it fits the march in
    // question.
    nationWar().checked = message;
    FireEvent(NATION_COST);
  }
};
ON_SERVER_MESSAGE(G2C_GUOZHAN_SERVER, NationNews::onServer);
ON_SERVER_MESSAGE(G2C_GUOZHAN_PLAYER, NationNews::onPlayer);
ON_SERVER_MESSAGE(G2C_GUOZHAN_PAGE, NationNews::onPage);
ON_SERVER_MESSAGE(G2C_GUOZHAN_POINT, NationNews::onPoint);
ON_SERVER_MESSAGE(G2C_GUOZHAN_CITY, NationNews::onCity);
ON_SERVER_MESSAGE(G2C_GUOZHAN_MY_POINTS, NationNews::onPoints);
ON_SERVER_MESSAGE(G2C_GUOZHAN_QUEUES, NationNews::onQueues);
ON_SERVER_MESSAGE(G2C_GUOZHAN_MASS_ATTACKS, NationNews::onMassAttacks);
ON_SERVER_MESSAGE(G2C_GUOZHAN_RANK, NationNews::onRank);
ON_SERVER_MESSAGE(G2C_GUOZHAN_GOLD, NationNews::onGold);
ON_SERVER_MESSAGE(G2C_GUOZHAN_COST, NationNews::onCost);

// While the player is unknown, or his city is not on the maps, the page shown stays as it is.
void GlobalNationWar::turnToOwnCity() {
  if (player && gridAt(player->city())) worldIndex = pageOf(player->city());
}

void GlobalNationWar::setMapType(WarPointKind type) {
  mapType = type;
  // The cities are asked for as page 0, the other kinds by the current world page.
  ask(NationAsk::Page, {type, type == CITY_POINT ? 0 : worldIndex});
}

int GlobalNationWar::getNextWorldMapXYByType(int step, int page) const {
  // Pages count from 1 and wrap around at both ends. With 9 pages, one step on from 9 gives (8 + 1
  // + 9) % 9 + 1 = 1, and one step back from 1 gives (0 - 1 + 9) % 9 + 1 = 9. Adding worldPages()
  // keeps the sum from going negative for steps back of up to one full round.
  const int next = (page - 1 + step + worldPages()) % worldPages() + 1;
  ask(NationAsk::Page, {WORLD_POINT, next});
  // worldIndex is not changed here; the caller gets the page that was asked for.
  return next;
}

// The cost that the server has told counts before the one worked out here: it may reckon otherwise.
std::optional<MarchCost> GlobalNationWar::costFromCity(const WarPoint& aim) const {
  if (!player) return {};
  // A told cost counts only for the very aim it was told for; for another the cost is worked out
  // from the player's city.
  return checked && checked->aim == aim ? checked->cost : calculateNeedMoveValueByType(FROM_CITY, player->city(), aim);
}

bool GlobalNationWar::hasMovesFor(const WarPoint& aim, const std::optional<WarPoint>& stronghold) const {
  if (!player) return false;
  // From a stronghold the cost is always worked out here. The other way may be dereferenced
  // because costFromCity is empty only without a player, which is ruled out above.
  return !isTooTiredFor(stronghold ? calculateNeedMoveValueByType(FROM_STRONGHOLD, *stronghold, aim)
                                   : *costFromCity(aim));
}
// Having exactly as many moves as the march costs is enough: 20 for a cost of 20 is not too tired.
// An unknown player is not too tired either, which is why hasMovesFor tests for him itself.
bool GlobalNationWar::isTooTiredFor(const MarchCost& cost) const {
  return player && player->moveValue < cost.moveValue;
}

// Gives the reason against a fight, not a yes: nothing means that the grid names no refusal.
std::optional<std::string> GlobalNationWar::getPointCanFight(const NationGrid& grid) {
  if (grid.refusal.empty()) return {};
  return Localize_cns(grid.refusal);
}
