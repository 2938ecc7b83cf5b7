// What the heroes on the map of the nation war order.

#include "realm/Changed.h"
#include "realm/deal/NpcShop.h"
#include "realm/item/Bag.h"
#include "realm/legion/LegionHall.h"
#include "realm/nationMap/Forces.h"
#include "realm/nationMap/NationView.h"
#include "realm/nationWar/WarPets.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "realm/warBase/WarBases.h"
#include "rules/SellItemConfig.h"

namespace realm {
namespace {

using rules = NationMapRules;

// Every order that spends something on the map is in this list. The question for the gold is not,
// so it is answered apart from this gate.
const Gated<C2G_GUOZHAN_ASK, C2G_GUOZHAN_BUY_POINT, C2G_GUOZHAN_FIGHT, C2G_GUOZHAN_STRONG_FIGHT,
            C2G_GUOZHAN_ASSIST_DEFENCE, C2G_GUOZHAN_ASSIST_ATTACK, C2G_GUOZHAN_ADD_SOLDIER>
    GATE(GuideFuncDefine::FIELD_FUNC_NATIONWAR);

// --- what changes before his eyes

class Watch {
 public:
  explicit Watch(Session& s) : session(s) {}
  // Below 0 he has not opened the map yet. The beat sends nothing then, though his own orders are
  // still answered.
  int page = -1;                  // that he looks at; 0: the city
  std::optional<WarPoint> point;  // likewise

  template <class M>
  void tell(const M& message) {
    // One text is remembered for each type of message, not for each page or point. When he turns
    // to another page, its message is compared with that of the page before and takes its place.
    sendChanged(session, told_[messageIdOf<M>], message);
  }
  void tellChanges() {
    const NationView view{session};
    tell(view.player());
    tell(view.queues());
    tell(view.points());
    // Page 0 passes as well, since it is the city; only -1 means that there is none.
    if (page >= 0) tell(view.page(page));
    if (point) tell(view.point(*point));
  }
  template <class M>
  void tellAgain(const M& message) {
    // Forgetting the last text makes the message go out even when nothing has changed, as he has
    // asked for it and waits for an answer.
    told_.erase(messageIdOf<M>);
    tell(message);
  }

 private:
  Session& session;
  std::map<uint16_t, std::string> told_;
};

const Beat NEWS(+[](Session& session) {
  // Called for what it does to the world, not for its result, and therefore before the check of
  // the page.
  nationWorld(session.realm);  // whoever is at home hears of his battles too
  Watch& watch = session.kept<Watch>();
  if (watch.page >= 0) watch.tellChanges();
});

void tellOrder(Session& session) {
  // Does not look whether a page is open: his player, queues and points are compared after an
  // order in any case.
  session.kept<Watch>().tellChanges();
  sendWarBase(session);
}

void tellGold(Session& session) { session.send(G2C_GUOZHAN_GOLD{int32_t(session.part<Bag>().money(WAR_POINTS))}); }
const RegisterPurse PURSE(NATION_SHOP, {WAR_POINTS, &tellGold});
const Asked<C2G_GUOZHAN_QUERY_GOLD> GOLD(&tellGold);

// --- his points

void collect(Session& session, const WarPoint& point) {
  // The point must lie on the map, as its grid is used unchecked here; ASK has looked at that
  // before.
  NationWorld& world = nationWorld(session.realm);
  NationWorld::Hold* hold = world.holdAt(point);
  const bool home = gridAt(point)->type == NationGrid::HOME;
  // At a home no hold is needed. Everywhere else this line also makes sure that hold is there when
  // its stamp is set below.
  if (!home && (!hold || hold->id != heroId(session))) return session.result(RESULT_NATION_NOT_NOW);
  // Read before the stamp of the last fetch is set to now. An empty store returns without touching
  // the stamp.
  const int stored = home ? NationView{session}.homeStore() : world.storedAt(session.realm, point);
  if (!stored) return session.result(RESULT_NATION_EMPTY);
  (home ? session.part<NationHome>().fetched : hold->fetched) = session.realm.now();
  warBaseOf(session).gain({.Money = stored});
  session.result(RESULT_NATION_COLLECTED, {std::to_string(stored)});
}

// Builds or removes, by the last argument. Both ask for a world point of his own with a high
// enough level; they differ in the state they need, the price and the stamp.
void changeStronghold(Session& session, const WarPoint& point, bool builds) {
  NationWorld::Hold* hold = nationWorld(session.realm).holdAt(point);
  WarBase& base = warBaseOf(session);
  const int64_t now = session.realm.now();
  // Building needs a point without a stronghold, removing a finished one, so one still being built
  // can neither be removed nor begun again.
  if (!hold || hold->id != heroId(session) || point.kind != WORLD_POINT || gridAt(point)->level < rules::strongLevel ||
      hold->strongPointInfo(now) != (builds ? G2C_GUOZHAN_POINT::NO_STRONGHOLD : G2C_GUOZHAN_POINT::BUILT))
    return session.result(RESULT_NATION_NOT_NOW);
  if (builds && base.shell < rules::strongPrice) return session.result(RESULT_NATION_SHELLS);
  if (builds) base.shell -= rules::strongPrice;
  // Holds the time at which the stronghold is finished, or 0 for none. Begun at 1000 with a
  // strongBuild of 600, it is 1600. Removing pays no shells back.
  hold->strong = builds ? now + rules::strongBuild : 0;
  nationWorld(session.realm).fitIn(session.realm, point);
}

// --- his marches

// Whether somebody can march there; else he is told why not.
bool isAim(Session& session, const WarPoint& aim) {
  const NationGrid* grid = gridAt(aim);
  // A grid without a level is no place to march to, and neither is a home.
  const bool open = grid && grid->level && grid->type != NationGrid::HOME;
  const NationWorld::Hold* hold = open ? nationWorld(session.realm).holdAt(aim) : nullptr;
  // His own point is still an aim as long as no queue of his guards it, so he can send one there.
  const bool stands = hold && hold->isGuardedBy(heroId(session));
  if (!open || stands) session.result(stands ? RESULT_NATION_THERE : RESULT_NATION_NOTHING);
  return open && !stands;
}

// Whether he can attack a point that is not his; else he is told why not.
bool mayTake(Session& session, const NationWorld& world, const WarPoint& aim) {
  const bool peace = world.isAtPeace(session.realm, aim);
  const bool many = world.pointsOf(session.realm, heroId(session)) >= rules::points;
  // One message at most: peace is named first, even if he also holds too many points.
  if (peace || many) session.result(peace ? RESULT_NATION_PEACE : RESULT_NATION_MANY);
  return !peace && !many;
}

// A queue of his leaves his city; `endTime` is how long it gathers. False when something is lacking, and he is told.
bool setOut(Session& session, NationWorld::March march, const WarOrder& order) {
  NationWorld& world = nationWorld(session.realm);
  WarBase& base = warBaseOf(session);
  // Whatever start the caller has given is replaced by the first city.
  march.start = nationCities().front();
  const MarchCost cost = calculateNeedMoveValueByType(FROM_CITY, march.start, march.aim);
  if (base.point < cost.moveValue) session.result(RESULT_NATION_POINTS);
  // The points are checked first because sendOut already takes soldiers and arms from the base;
  // with too few points it must not be called.
  const auto queue = base.point < cost.moveValue ? std::nullopt : sendOut(session, order, warPetsOut(session));
  if (!queue) return false;
  base.point -= cost.moveValue;
  march.queues = {*queue};
  march.startTime = session.realm.now();
  // A gathering march brings its duration in endTime: 600 at a start of 1000 becomes 1600. Any
  // other takes the travel time of the way, and what the caller has put there is ignored.
  march.endTime = march.startTime + (march.gathers ? march.endTime : cost.seconds);
  // Comes last, with the price already paid, because the world may act on the march at once.
  world.set(session.realm, std::move(march));
  return true;
}

const WarPosts POSTS(+[](Realm& realm, int64_t hero) { return nationWorld(realm).petsOut(hero); });

const Answer FIGHT(+[](Session& session, const C2G_GUOZHAN_FIGHT& message) {
  const WarPoint& aim = message.aim;
  const NationAttack attack = message.fightTime;
  if (!isAim(session, aim)) return;
  const NationWorld& world = nationWorld(session.realm);
  // A point that is already his is joined, not attacked. This can only happen at once, so a
  // gathering attack on it is refused below.
  const bool joins = world.holderOf(session.realm, aim).id == heroId(session), atOnce = attack == ATTACK_NOW;
  if (attack < ATTACK_NOW || attack > ATTACK_LAST || (joins && !atOnce)) return session.result(RESULT_NATION_NOT_NOW);
  if (!joins && !mayTake(session, world, aim)) return;
  // He plunders only if he has asked for it, the point is not his, and a raid is left for this
  // kind of point.
  const bool plunders = !joins && message.isChange1 && NationView{session}.raidsLeft(aim) > 0;
  // A counter for each kind of point; the kinds count from 1, so the first uses index 0.
  int32_t& raids = NationView{session}.today().raids.at(size_t(aim.kind) - 1);
  raids += plunders;  // counted first: an army is in the city at once, where it may be given back
  const bool gone = setOut(
      session,
      {.endTime = gatherTime(attack), .aim = aim, .gathers = !atOnce, .stays = message.isChange, .plunders = plunders},
      message.order);
  // Takes back just what was added: 1 for a raid that did not set out, otherwise 0.
  if (!gone) raids -= plunders;
  tellOrder(session);
});

// The hero's own queues that are marching there for that purpose.
std::vector<WarQueue> onTheWay(Session& session, NationMarchType type, const WarPoint& aim) {
  // Only the first queue of a march counts as its owner's. Heroes who have joined a mass attack
  // stand behind it and are not found here.
  std::vector<WarQueue> queues;
  for (const NationWorld::March& march : nationWorld(session.realm).allMarches())
    if (march.type == type && march.aim == aim && march.queues.front().id == heroId(session))
      queues.push_back(march.queues.front());
  return queues;
}

const LeavesLegion LEFT(+[](Session& session, const Legion& legion) {
  nationWorld(session.realm).leaveLegion(session.realm, heroId(session), legion.Id);
});

const Answer HELP_DEFENCE(+[](Session& session, const C2G_GUOZHAN_ASSIST_DEFENCE& message) {
  if (!isAim(session, message.aim)) return;
  NationWorld& world = nationWorld(session.realm);
  const NationWorld::Hold* hold = world.holdAt(message.aim);
  if (!world.mayHelp(session.realm, heroId(session), message.aim)) return session.result(RESULT_NATION_NOT_NOW);
  // A point without a hold has no queues to count, so the question of room is left out there.
  if (hold && !hold->hasRoomFor(heroId(session), session.realm.now())) return session.result(RESULT_NATION_FULL);
  // Only one help of his may be under way to the same point; the next can follow when that march
  // is over.
  if (!onTheWay(session, MARCH_HELP, message.aim).empty()) return session.result(RESULT_NATION_COMING);
  if (setOut(session, {.type = MARCH_HELP, .aim = message.aim}, message.order)) tellOrder(session);
});

// Whoever joins a mass attack waits at his city with the others, who pay their own way.
const Answer HELP_ATTACK(+[](Session& session, const C2G_GUOZHAN_ASSIST_ATTACK& message) {
  NationWorld& world = nationWorld(session.realm);
  // A copy that has to live until the end, for attack points into it. The world changes only when
  // the joined march is set.
  const auto open = world.massAttacks(session.realm);
  const NationWorld::March* attack = findBy(open, &NationWorld::March::uid, message.uid);
  const bool isOver = !attack || attack->endTime <= session.realm.now();
  // The queue of the leader counts, too: if helpers were 5, four others could join him.
  if (isOver || attack->queues.size() >= size_t(rules::helpers)) {
    session.send(NationView{session}.massAttacks());  // the player's list is an older one
    return session.result(isOver ? RESULT_NATION_LATE : RESULT_NATION_FULL);
  }
  // Whoever is in it already, the leader included, gets no answer and pays nothing.
  if (findBy(attack->queues, &WarQueue::id, heroId(session))) return;
  if (world.holderOf(session.realm, attack->aim).id == heroId(session)) return session.result(RESULT_NATION_NOT_NOW);
  WarBase& base = warBaseOf(session);
  const int points = calculateNeedMoveValueByType(FROM_CITY, attack->start, attack->aim).moveValue;
  if (base.point < points) return session.result(RESULT_NATION_POINTS);
  // The same order as in setOut: first the points are checked, then the arms are taken, then the
  // points are paid.
  const auto queue = sendOut(session, message.order, warPetsOut(session));
  if (!queue) return;
  base.point -= points;
  // The joined march keeps the uid, start and end of the attack, so a late helper does not delay
  // it.
  NationWorld::March joined = *attack;
  joined.queues.push_back(*queue);
  world.set(session.realm, std::move(joined));
  tellOrder(session);
  session.send(NationView{session}.massAttacks());
});

// The queue of a stronghold goes on with all that it has.
const Answer STRONG_FIGHT(+[](Session& session, const C2G_GUOZHAN_STRONG_FIGHT& message) {
  if (!isAim(session, message.aim)) return;
  const int64_t hero = heroId(session), now = session.realm.now();
  NationWorld& world = nationWorld(session.realm);
  NationWorld::Hold* hold = world.holdAt(message.start);
  WarBase& base = warBaseOf(session);
  // Needs a finished stronghold of his own with his queue in it, and another world point as the
  // aim. A hold of his without that queue is not enough.
  if (!hold || hold->id != hero || !hold->queueOf(hero) || message.aim == message.start ||
      message.aim.kind != WORLD_POINT || hold->strongPointInfo(now) != G2C_GUOZHAN_POINT::BUILT)
    return session.result(RESULT_NATION_NOT_NOW);
  // Moving to another point of his own needs neither peace nor the limit of points to be looked
  // at.
  if (world.holderOf(session.realm, message.aim).id != hero && !mayTake(session, world, message.aim)) return;
  const MarchCost cost = calculateNeedMoveValueByType(FROM_STRONGHOLD, message.start, message.aim);
  if (base.point < cost.moveValue) return session.result(RESULT_NATION_POINTS);
  base.point -= cost.moveValue;
  NationWorld::March march{.startTime = now, .endTime = now + cost.seconds, .start = message.start, .aim = message.aim};
  // Copied before the erase below, which removes the queue that this pointer leads to. Its
  // soldiers and arms come along, so the war base gives nothing but the points.
  march.queues = {*hold->queueOf(hero)};
  std::erase_if(hold->queues, [&](const WarQueue& queue) { return queue.id == hero; });
  world.set(session.realm, std::move(march));
  tellOrder(session);
});

const Answer ADD_SOLDIER(+[](Session& session, const C2G_GUOZHAN_ADD_SOLDIER& message) {
  const int64_t hero = heroId(session), now = session.realm.now();
  NationWorld& world = nationWorld(session.realm);
  NationWorld::Hold* hold = world.holdAt(message.point);
  const WarQueue* queue = hold ? hold->queueOf(hero) : nullptr;
  WarBase& base = warBaseOf(session);
  if (!queue || message.count < 1) return session.result(RESULT_NATION_NOT_NOW);
  // What is missing to the limit, less what marches there already: with 300 missing and 200 on the
  // way, 100 more may go.
  int room = GZ_MAX_ADD_SOLDIERS - queue->fightData.soldierCount;
  for (const WarQueue& more : onTheWay(session, MARCH_SOLDIERS, message.point)) room -= more.fightData.soldierCount;
  if (message.count > room) return session.result(RESULT_NATION_FULL);
  const WarPoint city = nationCities().front();
  const MarchCost cost = calculateNeedMoveValueByType(FROM_CITY, city, message.point);
  if (base.point < cost.moveValue) return session.result(RESULT_NATION_POINTS);
  // Soldiers go without a weapon. This is the last thing that can fail, so the points are paid
  // only after it.
  if (!base.takeArms(message.count, 0, 0)) return session.result(RESULT_NATION_NO_ARMS);
  base.point -= cost.moveValue;
  // Carries no pets, only who sends it and how many soldiers.
  WarQueue soldiers = bareQueue(session.realm, hero);
  soldiers.fightData.soldierCount = message.count;
  world.set(session.realm, {.startTime = now,
                            .endTime = now + cost.seconds,
                            .type = MARCH_SOLDIERS,
                            .start = city,
                            .aim = message.point,
                            .queues = {std::move(soldiers)}});
  tellOrder(session);
});

void recall(Session& session, const WarPoint& point) {
  NationWorld& world = nationWorld(session.realm);
  NationWorld::Hold* hold = world.holdAt(point);
  // It is enough that a queue of his stands there; the point itself may belong to somebody else.
  if (!hold || !hold->queueOf(heroId(session))) return session.result(RESULT_NATION_NOT_NOW);
  world.recall(session.realm, *hold, heroId(session));
}
void turnBack(Session& session, int64_t uid) {
  NationWorld& world = nationWorld(session.realm);
  NationWorld::March* march = world.marchOf(uid);
  // Only the leader can turn a march round, and only an attack that no longer gathers. Marches
  // that bring help or soldiers go on.
  const bool leads = march && !march->queues.empty() && march->queues.front().id == heroId(session);
  if (!leads || march->gathers || march->type != MARCH_ATTACK) return session.result(RESULT_NATION_NOT_NOW);
  world.turnBack(session.realm, *march);
}

// --- what he asks for

const Answer ASK(+[](Session& session, const C2G_GUOZHAN_ASK& message) {
  Watch& watch = session.kept<Watch>();
  const NationView view{session};
  const WarPoint& point = message.point;
  // Questions are answered and return inside the switch. Orders about a point break out of it,
  // share the check of the grid below, and end with tellOrder.
  switch (message.ask) {
    case NationAsk::Server: return session.send(G2C_GUOZHAN_SERVER());
    case NationAsk::Player: return watch.tellAgain(view.player());
    case NationAsk::MyPoints: return watch.tellAgain(view.points());
    case NationAsk::Queues: return watch.tellAgain(view.queues());
    case NationAsk::MassAttacks: return session.send(view.massAttacks());
    case NationAsk::Rank: return session.send(view.rank());
    case NationAsk::City:
      // Turns the number of a server into an index, and ignores one that has no city in the list.
      if (const int server = point.a - FIRST_NATION_SERVER; server >= 0 && server < int(nationCities().size()))
        session.send(view.city(server));
      return;
    case NationAsk::Page:
      // Page 0 is the city and worldPages() the last page, so both ends are allowed.
      if (point.a < 0 || point.a > worldPages()) return;
      watch.page = point.a;
      return watch.tellAgain(view.page(point.a));
    case NationAsk::Point:
      if (!gridAt(point) || !gridAt(point)->level) return session.result(RESULT_NATION_NOTHING);
      // Remembered only after the check, since every later change is compared for this point, too.
      watch.point = point;
      return watch.tellAgain(view.point(point));
    case NationAsk::Cost:
      if (gridAt(point))
        session.send(G2C_GUOZHAN_COST{point, calculateNeedMoveValueByType(FROM_CITY, nationCities().front(), point)});
      return;
    // Goes by the uid of the march and not by a point, so it must not reach the check of the grid.
    case NationAsk::TurnBack: turnBack(session, message.uid); return tellOrder(session);
    case NationAsk::Collect:
    case NationAsk::Build:
    case NationAsk::Remove:
    case NationAsk::Recall: break;
  }
  if (!gridAt(point)) return;
  if (message.ask == NationAsk::Collect) collect(session, point);
  if (message.ask == NationAsk::Build || message.ask == NationAsk::Remove)
    changeStronghold(session, point, message.ask == NationAsk::Build);
  if (message.ask == NationAsk::Recall) recall(session, point);
  // Also after a refusal, so that his view is compared with the world as it stands.
  tellOrder(session);
});

// --- what diamonds buy

const Answer BUY(+[](Session& session, const C2G_GUOZHAN_BUY_POINT&) {
  const NationView own{session};
  NationDay& day = own.today();
  if (day.bought >= rules::buyLimit) return session.result(RESULT_NATION_LIMIT);
  // Paying comes after the daily limit and before the count, so a purchase that fails uses up
  // nothing of the day.
  if (!pay(session, {.diamonds = rules::price})) return;
  // Raised first, so the message already tells the new number.
  own.tellBought(++day.bought);
  warBaseOf(session).gain({.Point = 1});
  session.result(RESULT_NATION_BOUGHT);
  tellOrder(session);
});

}  // namespace
}  // namespace realm
