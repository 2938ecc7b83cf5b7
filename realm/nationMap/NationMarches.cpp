// How the map of the nation war goes on by itself: who arrives, who fights, and who comes home.

#include <algorithm>

#include "realm/Corrected.h"
#include "realm/Days.h"
#include "realm/fight/Fight.h"
#include "realm/mail/Mail.h"
#include "realm/nationMap/Forces.h"
#include "realm/nationMap/NationView.h"
#include "realm/nationMap/Rivals.h"
#include "realm/nationWar/WarReports.h"
#include "realm/people/Heroes.h"
#include "realm/warBase/WarBases.h"

namespace realm {
namespace {

using rules = NationMapRules;
// After a fight, or once the last hero has gone, a point without heroes keeps its Hold for this
// long. Then settle() drops it together with the losses it remembers.
constexpr int64_t FADES = 2 * 3600;                   // until rivals have grown back what a fight has cost them
// The remainder by BUSY stays below 8 hours, so nextRaid() lies at least 4 and less than 12 hours
// ahead. correct() relies on this sum as the upper limit.
constexpr int64_t QUIET = 4 * 3600, BUSY = 8 * 3600;  // until others come for a point: so long, and up to so much more
constexpr int VICTORY_POINTS = 5;                     // for each level of the point

bool hasHero(Realm& realm, const std::vector<WarQueue>& queues) {
  return std::ranges::any_of(queues, [&](const WarQueue& queue) { return NationWorld::isHero(realm, queue.id); });
}

// A plunder counts as one of the day's only where it doubles something.
void giveBackPlunder(Realm& realm, const NationWorld::March& march) {
  if (!march.plunders) return;
  visitHero(realm, march.queues.front().id, [&](Session& leader) {
    NationDay& own = leader.part<NationDay>();
    int32_t& raids = own.raids.at(size_t(march.aim.kind) - 1);
    // The count belongs to own.day alone. If the march set out on another day, taking one off here
    // would give the hero a raid too many today.
    if (own.day == dayAt(march.startTime)) raids = std::max(raids - 1, 0);
  });
}

// Money is divided in whole numbers, points are not divided: with a loot of 100 and three winners
// each gains 33, one is lost, and each earns the full points.
void shareLoot(Realm& realm, const std::vector<WarQueue>& winners, int loot, int points) {
  for (const WarQueue& queue : winners)
    visitHero(realm, queue.id, [&](Session& session) {
      warBaseOf(session).gain({.Money = loot / int(winners.size())});
      session.part<Bag>().earn(WAR_POINTS, points);
    });
}

int64_t midnightAfter(int64_t midnight) { return midnightOf(dayBegunAt(midnight) + 1); }

int64_t nextRaid(const WarPoint& point, int64_t now) { return now + QUIET + newLuck(dice(point, now)) % BUSY; }

// The plus turns the lambda into a plain function pointer, which works only as long as it captures
// nothing.
const Corrected WORLD(+[](NationWorld& world, int64_t now) { world.correct(now); });

}  // namespace

// Limits stored times to what is possible at now. What has happened can't lie ahead, a stronghold
// is finished at most strongBuild from now, and the next raid is at most QUIET + BUSY away.
void NationWorld::correct(int64_t now) {
  const auto correctQueues = [now](std::vector<WarQueue>& queues) {
    for (WarQueue& queue : queues) noLater(queue.fightData.lastUpdateTime, now);
  };
  // If today is day 10, the midnight that begins day 11 is kept and one that begins day 12 is set
  // to 0, which makes live() start again from today's.
  if (dayBegunAt(midnight) > dayAt(now) + 1) midnight = 0;  // that of tomorrow has been shared already
  for (Hold& hold : holds) {
    noLater(hold.since, now);
    noLater(hold.fetched, now);
    noLater(hold.strong, now + rules::strongBuild);
    noLater(hold.next, now + QUIET + BUSY);
    correctQueues(hold.queues);
  }
  for (March& march : marches) {
    // Start and end move by the same amount, so the march keeps its length: with now at 1000, a
    // march from 1600 to 2200 becomes one from 1000 to 1600. One that has already begun is left
    // alone.
    const int64_t ahead = std::max<int64_t>(march.startTime - now, 0);
    march.startTime -= ahead;
    march.endTime -= ahead;
    correctQueues(march.queues);
  }
}

// The coming midnight is the first candidate, so there is a next event even without marches and
// holds.
int64_t NationWorld::nextEvent() const {
  int64_t next = midnightAfter(midnight);
  for (const March& march : marches) next = std::min(next, march.endTime);
  for (const Hold& hold : holds) next = std::min(next, hold.next);
  return next;
}

void NationWorld::live(Realm& realm) {
  const int64_t now = realm.now();
  // Zero means that no midnight has been reckoned yet. Starting from today's leaves nothing to be
  // paid for the past, and nextEvent() needs the value before settle() runs.
  if (!midnight) midnight = midnightOf(realm.today());
  // After a long absence at most MIDNIGHTS_PAID midnights are shared out, today's being the last
  // of them.
  midnight = std::max(midnight, midnightOf(realm.today() - MIDNIGHTS_PAID));
  settle(realm, now);
  // Gatherings whose time is up have set out in settle(), so what still gathers here only takes in
  // the neighbours due by now.
  for (March& march : marches) joinGathering(realm, march, now);
}

// Plays all that is due up to now in order of time, one event in each pass. At the same moment
// midnight comes first, then marches, then holds. Each pass has to use up its event, by moving it
// on or erasing it, or the loop would not end.
void NationWorld::settle(Realm& realm, int64_t now) {
  const Then then(realm);
  settlesUntil = now;
  // The next event is looked up afresh each time, because an event can add others that are due as
  // well, such as a way home from a city point, which takes no time.
  for (int64_t at = nextEvent(); at <= now; at = nextEvent()) {
    then.at(at);
    if (at == midnightAfter(midnight)) {
      midnight = at;
      share(realm);
    } else if (const auto march = std::ranges::find(marches, at, &March::endTime); march != marches.end()) {
      // The march is taken out of the list before it arrives: arrive() may add marches, and that
      // would invalidate the iterator.
      March arrived = std::move(*march);
      marches.erase(march);
      arrive(realm, std::move(arrived), at);
    } else if (const auto hold = std::ranges::find(holds, at, &Hold::next); hold != holds.end()) {
      // Only points with a hero as holder or guard are raided. For the others the time in next is
      // when their Hold is forgotten.
      const bool matters = isHero(realm, hold->id) || hasHero(realm, hold->queues);
      if (matters)
        raid(realm, hold->point, at);
      else
        holds.erase(hold);
    }
  }
}

// Neighbours come to the mass attacks of heroes, one after the other, and take what friends have left free.
void NationWorld::joinGathering(Realm& realm, March& march, int64_t now) const {
  // Helper i is due i times two minutes before the end: number 3 six minutes before, number 1 two
  // minutes before.
  constexpr int64_t BEFORE = 2 * 60;  // seconds, for each of them
  if (!march.gathers || march.queues.empty() || !isHero(realm, march.queues.front().id)) return;
  const std::vector<Person>& friends = rivalsOf(0);
  // The earliest comes first, so the loop can stop at the first who is not due yet.
  for (int64_t i = rules::helpers - 1; i > 0 && march.endTime - i * BEFORE <= now; --i) {
    const uint32_t chance = dice(march.uid, i);
    const Person& helper = friends[chance % friends.size()];
    // live() comes by here again and again, so whoever is already in the march must not be added a
    // second time. Two numbers may also fall on the same neighbour, who then comes once.
    const bool came = findBy(march.queues, &WarQueue::id, helper.roleId);
    if (!came && march.queues.size() < size_t(rules::helpers))
      march.queues.push_back(garrisonOf(&helper, visitorLevel(march.aim), chance, now));
  }
}

void NationWorld::arrive(Realm& realm, March march, int64_t now) {
  // The end of a gathering is not an arrival. The march goes back into the list with its travel
  // time from here on, and its next end is the real one.
  if (march.gathers) {
    joinGathering(realm, march, now);
    march.gathers = false;
    march.startTime = now;
    march.endTime = now + calculateNeedMoveValueByType(FROM_CITY, march.start, march.aim).seconds;
    return marches.push_back(std::move(march));
  }
  switch (march.type) {
    case MARCH_HOME:
      for (const WarQueue& queue : march.queues)
        visitHero(realm, queue.id, [&](Session& session) { comeHome(session, queue); });
      return;
    case MARCH_SOLDIERS: return reinforce(realm, march.aim, march.queues.front(), now);
    case MARCH_ATTACK:
      // Whoever already holds the point doesn't fight for it: his march leaves the switch and is
      // stationed there like help.
      if (holderOf(realm, march.aim).id != march.queues.front().id) return attack(realm, march, now);
      giveBackPlunder(realm, march);  // the point has become the sender's meanwhile
      break;
    case MARCH_HELP: break;
  }
  station(realm, march, now);
}

void NationWorld::reinforce(Realm& realm, const WarPoint& point, WarQueue brought, int64_t now) {
  Hold* hold = holdAt(point);
  if (WarQueue* queue = hold ? hold->queueOf(brought.id) : nullptr) {
    // With room for 300 and 500 brought, 300 join the queue and 200 go home.
    const int room = GZ_MAX_ADD_SOLDIERS - queue->fightData.soldierCount;
    const int added = std::min(room, brought.fightData.soldierCount);
    queue->fightData.soldierCount += added;
    brought.fightData.soldierCount -= added;
  }
  // This also sends back the whole queue if its owner has none at the point any more.
  if (brought.fightData.soldierCount) turnAway(realm, point, std::move(brought), now);
}

// On the way the land may have changed hands.
void NationWorld::attack(Realm& realm, March& march, int64_t now) {
  // The march is arrive()'s own copy and no element of marches, so it stays valid while turnAway()
  // and sendHome() add to that list.
  const Hold* hold = holdAt(march.aim);
  const int64_t holder = holderOf(realm, march.aim).id;
  const bool isLate = isHero(realm, holder) && isAtPeace(realm, march.aim);  // somebody has come a moment earlier
  const auto defends = [&](const WarQueue& queue) {                          // he has come to hold or guard it by now
    // The test of the id keeps a queue without one from matching a point without holder, as both
    // would be 0.
    return queue.id && (queue.id == holder || (hold && hold->isGuardedBy(queue.id)));
  };
  // Those who live here attack together what belongs to other servers, never what a hero has taken by now.
  const bool isNeighbours = !isLate && isHero(realm, holder) && rival(march.queues.front().id);
  if (isLate || defends(march.queues.front())) {  // the plunder is the leader's
    giveBackPlunder(realm, march);
    // Without this fight() could give the same plunder back a second time.
    march.plunders = false;
  }
  std::erase_if(march.queues, [&](const WarQueue& queue) {
    const bool stays = isNeighbours || defends(queue);
    if (stays) turnAway(realm, march.aim, queue, now);
    return stays;
  });
  if (isLate) {
    for (WarQueue& queue : march.queues) {
      tell(realm, queue, RESULT_NATION_FASTER, march.aim);
      if (isHero(realm, queue.id)) sendMail(realm, accountOf(realm, queue.id), MAIL_NATION_FASTER, {});
      sendHome(realm, march.aim, std::move(queue), now);
    }
    return;
  }
  // Nobody is left if all of them were turned away.
  if (!march.queues.empty()) fight(realm, march, now);
}

// Queues stay where there is room. To help those who live here, one has to know them from now on.
void NationWorld::station(Realm& realm, March& march, int64_t now) {
  Hold* hold = holdAt(march.aim);
  const NationHolder holder = holderOf(realm, march.aim);
  const WarQueue& first = march.queues.front();
  const bool welcome =
      holder.id && holder.server == first.serverId && (march.type != MARCH_HELP || mayHelp(realm, first.id, march.aim));
  // Without a Hold there is no place to put queues, so the garrison of those who live here is
  // written down as it stands.
  if (!hold && welcome) {
    holds.push_back({.point = march.aim,
                     .id = holder.id,
                     .since = holder.since,
                     .next = nextRaid(march.aim, now),
                     .queues = garrisonAt(march.aim, holder, guardLevel(march.aim), now)});
    // If they fill all places themselves, the last of them makes room for the one who comes to
    // help.
    if (holds.back().queues.size() == holds.back().places(now)) holds.back().queues.pop_back();
    hold = &holds.back();
  }
  // Has to be known before the loop, which may add the first hero's queue.
  const bool isNew = hold && !isHero(realm, hold->id) && !hasHero(realm, hold->queues);  // to the world of heroes
  for (WarQueue& queue : march.queues) {
    const bool room = hold && welcome && hold->hasRoomFor(queue.id, now);
    room ? hold->queues.push_back(std::move(queue)) : turnAway(realm, march.aim, std::move(queue), now);
    // After a fight such a Hold may be due within FADES. Now that a hero stands there, the same
    // time would mean a raid, so it moves back to at least QUIET from now.
    if (room && isNew) hold->next = std::max(hold->next, nextRaid(march.aim, now));
    if (room && march.type == MARCH_HELP && first.id != holder.id && isHero(realm, holder.id))
      tell(realm, bareQueue(realm, holder.id), RESULT_NATION_GUARDED, march.aim);
  }
}

// --- fights

namespace {

// relax() undoes this exactly in whole numbers: 103 gains 20 and becomes 123, and a sixth of 123
// is 20 again.
void strengthen(std::vector<WarQueue>& defenders) {
  for (WarQueue& queue : defenders) queue.fightData.attack += queue.fightData.attack / 5;
}
void relax(std::vector<WarQueue>& defenders) {
  for (WarQueue& queue : defenders) queue.fightData.attack -= queue.fightData.attack / 6;
}

}  // namespace

// A hero hears of what has just happened. The rest of the night stands in his reports.
void NationWorld::tell(Realm& realm, const WarQueue& queue, int result, const WarPoint& at, int points) const {
  constexpr int64_t LONG_AGO = 2 * 3600;
  // While settle() catches up, realm.now() is the time of the event. If it settles until 12:00, an
  // arrival at 9:00 is passed over and one at 10:30 is told.
  if (rival(queue.id) || realm.now() + LONG_AGO < settlesUntil) return;
  std::vector<std::string> words{std::to_string(numberOf(at))};
  if (points) words.push_back(std::to_string(points));
  if (Session* session = sessionOf(realm, queue.id)) session->result(result, std::move(words));
}

void NationWorld::fight(Realm& realm, March& march, int64_t now) {
  const WarPoint aim = march.aim;
  // Store, guard and holder are read before the fight, since take() replaces the Hold they depend
  // on.
  const int stored = storedAt(realm, aim), level = gridAt(aim)->level;
  const bool guarded = isGuarded(realm, aim);
  const NationHolder holder = holderOf(realm, aim);
  // Marches sent through set() are warned and meet a garrison of guardLevel(). Raids are not, and
  // meet one of visitorLevel().
  const int guards = march.isWarned ? guardLevel(aim) : visitorLevel(aim);
  // The fight works on a copy, so march.queues still has the soldiers that set out, for losses,
  // report and messages.
  std::vector<WarQueue> defenders = defendersOf(realm, aim, guards), attackers = march.queues;
  if (guarded) strengthen(defenders);
  const std::vector<WarQueue> before = defenders;
  const WarOutcome outcome = fightQueues(battleTables(), attackers, defenders, newLuck(dice(march.uid, now)), now);
  // The bonus counts for this fight only and must not stay in queues that are kept in the Hold or
  // sent home.
  if (guarded) relax(defenders);
  countLosses(realm, march.queues, attackers);
  countLosses(realm, before, defenders);
  const int loot = stored * (march.plunders ? 2 : 1);
  // With an empty store or a defeat nothing has been doubled, so the raid doesn't count.
  if (!stored || !outcome.attackWon) giveBackPlunder(realm, march);
  std::vector<WarQueue> concerned = before;  // the hero who holds it, also when no queue of his is there
  if (isHero(realm, holder.id) && !findBy(before, &WarQueue::id, holder.id))
    concerned.insert(concerned.begin(), bareQueue(realm, holder.id));
  keepWarReport(realm, aim, march.queues, concerned, outcome, stored, loot);
  const int points = outcome.attackWon ? level * VICTORY_POINTS : 0;
  for (const WarQueue& queue : march.queues) {  // with the soldiers that they have brought
    const int victory = queue.id == attackers.front().id ? RESULT_NATION_WON : RESULT_NATION_SHARED;
    const int defeat = queue.fightData.soldierCount ? RESULT_NATION_BEATEN : RESULT_NATION_NO_SOLDIERS;
    tell(realm, queue, outcome.attackWon ? victory : defeat, aim, points);
  }
  for (const WarQueue& queue : concerned)
    tell(realm, queue, outcome.attackWon ? RESULT_NATION_LOST : RESULT_NATION_HELD, aim);
  if (outcome.attackWon) shareLoot(realm, attackers, loot, points);
  for (WarQueue& queue : outcome.attackWon ? defenders : attackers) sendHome(realm, aim, std::move(queue), now);
  if (outcome.attackWon) return moveIn(realm, march, std::move(attackers), now);
  if (Hold* hold = holdAt(aim)) return void(hold->queues = std::move(defenders));
  // Neighbours who had no Hold get one now, so that their losses last until it fades. They keep
  // the time since which they have held the point.
  holds.push_back({aim, holder.id, holder.since, holder.since, 0, now + FADES, std::move(defenders)});
}

// The first of the winners leads them.
void NationWorld::moveIn(Realm& realm, const March& march, std::vector<WarQueue> winners, int64_t now) {
  // A copy, because the loop moves the queues away while the leader is still needed.
  const WarQueue leader = winners.front();
  std::vector<WarQueue> staying;
  for (WarQueue& queue : winners) {
    // Companions stay only with a hero as leader. The leader takes the point even if his queue
    // goes home.
    const bool stays = march.stays && (queue.id == leader.id || isHero(realm, leader.id));
    stays ? staying.push_back(std::move(queue)) : sendHome(realm, march.aim, std::move(queue), now);
  }
  take(realm, march.aim, leader, std::move(staying), now);
}

void NationWorld::take(Realm& realm, const WarPoint& point, const WarQueue& holder, std::vector<WarQueue> queues,
                       int64_t now) {
  // A point has one Hold at most, so the old one goes before the new one is added.
  std::erase_if(holds, [&](const Hold& hold) { return hold.point == point; });
  const bool known = isHero(realm, holder.id) || hasHero(realm, queues);
  holds.push_back({point, holder.id, now, now, 0, known ? nextRaid(point, now) : now + FADES, std::move(queues)});
}

// Others come for a point where heroes are.
void NationWorld::raid(Realm& realm, const WarPoint& point, int64_t now) {
  Hold& hold = *holdAt(point);
  const uint32_t chance = newLuck(dice(point, now));
  // City points are raided from the first server only, the others from any.
  const int server = point.kind == CITY_POINT ? 0 : int(chance % nationCities().size());
  std::vector<WarQueue> attackers;
  // Up to level 3 one neighbour comes, above it two who follow each other in the list. Their level
  // lies from 4 below to 4 above visitorLevel(), and whoever holds or guards the point is left
  // out.
  for (int i = 0; i < (gridAt(point)->level <= 3 ? 1 : 2); ++i) {
    const std::vector<Person>& people = rivalsOf(server);
    const Person& person = people[(chance / 3 + uint32_t(i)) % people.size()];
    if (person.roleId != hold.id && !hold.queueOf(person.roleId))
      attackers.push_back(
          garrisonOf(&person, visitorLevel(point) - 4 + int(chance / 11 % 9), chance + uint32_t(i), now));
  }
  // Set before the fight, which may remove the Hold and leave this reference dangling. It is also
  // needed if nobody comes, or settle() would meet the same raid for ever.
  hold.next = nextRaid(point, now);
  if (attackers.empty()) return;
  March march{.uid = ++lastUid, .startTime = now, .endTime = now, .aim = point, .queues = std::move(attackers)};
  march.start = nationCities().at(size_t(server));
  fight(realm, march, now);
}

// --- ways home

// Those who live here have no way to go.
void NationWorld::sendHome(Realm& realm, const WarPoint& from, WarQueue queue, int64_t now) {
  if (!isHero(realm, queue.id)) return;
  const WarPoint city = nationCities().front();
  // From a city point they are home at once. Otherwise the way is measured to the first city.
  const int64_t seconds = from.kind == CITY_POINT ? 0 : calculateNeedMoveValueByType(FROM_CITY, from, city).seconds;
  marches.push_back({.uid = ++lastUid,
                     .startTime = now,
                     .endTime = now + seconds,
                     .type = MARCH_HOME,
                     .start = from,
                     .aim = city,
                     .queues = {std::move(queue)}});
}

void NationWorld::turnAway(Realm& realm, const WarPoint& from, WarQueue queue, int64_t now) {
  tell(realm, queue, RESULT_NATION_NO_NEED, from);
  sendHome(realm, from, std::move(queue), now);
}

void NationWorld::set(Realm& realm, March march) {
  if (!march.uid) march.uid = ++lastUid;
  march.isWarned = true;
  // A march with a known uid replaces its earlier state, so callers hand over the whole march with
  // all its queues.
  std::erase_if(marches, [&](const March& each) { return each.uid == march.uid; });  // somebody has joined it
  marches.push_back(std::move(march));
  live(realm);
}

void NationWorld::turnBack(Realm& realm, March& march) {
  const int64_t now = realm.now(), gone = std::max<int64_t>(now - march.startTime, 0);
  // Has to come before the queues are moved out, as the leader is found through the first of them.
  giveBackPlunder(realm, march);
  std::vector<WarQueue> queues = std::move(march.queues);
  const WarPoint start = march.start, aim = march.aim;
  const bool fromCity = start == nationCities().front();
  const int64_t leader = queues.front().id;
  // From here on the parameter is gone, as it is an element of this list. What is needed later has
  // been copied above.
  std::erase_if(marches, [uid = march.uid](const March& each) { return each.uid == uid; });
  for (WarQueue& queue : queues) {
    if (!isHero(realm, queue.id)) continue;
    if (queue.id != leader) tell(realm, queue, RESULT_NATION_NO_NEED, aim);
    sendHome(realm, start, std::move(queue), now);
    // sendHome() has just added this march at the end, which is sure only because those who aren't
    // heroes were skipped.
    int64_t& arrives = marches.back().endTime;
    // Ten minutes out from the city means ten minutes back. From a stronghold twenty minutes away
    // from the city it is thirty.
    arrives = gone + (fromCity ? now : arrives);  // a stronghold lies further away than he has come
  }
}

void NationWorld::recall(Realm& realm, Hold& hold, int64_t hero) {
  WarQueue* queue = hold.queueOf(hero);
  if (!queue) return;
  const WarQueue own = *queue;
  const WarPoint point = hold.point;
  std::erase_if(hold.queues, [&](const WarQueue& each) { return each.id == hero; });
  // A point that a hero holds stays his without queues. Any other fades once no hero is left
  // there.
  if (!isHero(realm, hold.id) && !hasHero(realm, hold.queues)) hold.next = realm.now() + FADES;
  sendHome(realm, point, own, realm.now());
  // Comes last, since live() may remove the Hold that the parameter refers to.
  live(realm);
}

void NationWorld::leaveLegion(Realm& realm, int64_t hero, int legion) {
  const auto isMate = [&](int64_t id) {
    const auto person = personOf(realm, id);
    return person && person->faction == legion;
  };
  // Collected first, because recall() runs live(), which can change holds during the loop.
  std::vector<std::pair<WarPoint, int64_t>> helpers;
  for (const Hold& hold : holds)
    for (const WarQueue& queue : hold.queues)
      if (hold.point.kind == CITY_POINT && isHero(realm, queue.id) &&
          (hold.id == hero ? isMate(queue.id) : queue.id == hero && isMate(hold.id)))
        helpers.emplace_back(hold.point, queue.id);
  for (const auto& [point, id] : helpers) {
    // An earlier recall may have changed the point, so Hold and queue are looked up again.
    Hold* hold = holdAt(point);
    if (!hold || !hold->queueOf(id)) continue;
    tell(realm, *hold->queueOf(id), RESULT_NATION_NO_NEED, point);
    recall(realm, *hold, id);
  }
}

void NationWorld::fitIn(Realm& realm, const WarPoint& point) {
  Hold* hold = holdAt(point);
  if (!hold) return;
  // The holder's queue moves to the front and the others keep their order, so those who came last
  // are the first to go.
  std::ranges::stable_partition(hold->queues, [&](const WarQueue& queue) { return queue.id == hold->id; });
  while (hold->queues.size() > hold->placesOfHelpers(realm.now())) {
    turnAway(realm, point, std::move(hold->queues.back()), realm.now());
    hold->queues.pop_back();
  }
}

}  // namespace realm
