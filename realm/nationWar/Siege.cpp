/*
 * Plays a daily siege in which queues march to the walls of a castle and fight for them, and
 * attackers who hold a wall wear it down. live() replays arrivals and the rivals' turns in order
 * of time up to now, so siege() calls it before it gives the object out. Won fights, guard duty
 * and strikes add to the scores; when enough inner walls are ruined or the time is up, end() pays
 * for them and chooses the heir.
 */
#include "realm/nationWar/Siege.h"

#include <algorithm>
#include <set>

#include "realm/Corrected.h"
#include "realm/Days.h"
#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/mail/Mail.h"
#include "realm/nationMap/Forces.h"
#include "realm/nationMap/Rivals.h"
#include "realm/nationWar/SiegeRecords.h"
#include "realm/people/Heroes.h"
#include "realm/warBase/WarBases.h"

namespace realm {
namespace {

using rules = WorldChampionRules;
constexpr int64_t TURN = 60;
constexpr int GUARDS = 44, INNER_GUARDS = 52;  // the levels of those who stand there first
constexpr int RIVAL_HITS = 1;                  // in a turn
constexpr int STRONGEST = 60;

int64_t startOn(int64_t day) { return timeOn(day, rules::startMinute); }

bool isFallen(const WarQueue& queue) { return queue.fightData.cropsNum + queue.fightData.soldierCount <= 0; }

void sendHome(Realm& realm, const WarQueue& queue) {
  visitHero(realm, queue.id, [&](Session& session) {
    comeHome(session, queue);
    sendWarBase(session);
  });
}

}  // namespace

// --- from day to day

void Siege::live(Realm& realm) {
  if (start && realm.mayBeLate()) return;
  // The clock may have been ahead: no wall rests longer for that, and nobody marches longer.
  for (Wall& wall : castle) noLater(wall.attackTime, realm.now());
  for (March& march : marches) noLater(march.arrives, realm.now() + rules::marchInner);
  // The old siege stays until the new one is prepared: with a start at 20:00 and two hours to
  // prepare, 17:59 still belongs to yesterday's and 18:00 to today's.
  const int64_t today = startOn(realm.today()),
                next = realm.now() < today - rules::prepares ? startOn(realm.today() - 1) : today;
  // Takes whichever is due first, an arrival or a turn, so that catching up late keeps events in
  // their order. On a tie the march goes first.
  const auto playTo = [&](int64_t until) {
    while (!over) {
      const auto first = std::ranges::min_element(marches, {}, &March::arrives);
      const bool arrives = first != marches.end() && first->arrives <= turn;
      if ((arrives ? first->arrives : turn) > until) break;
      if (arrives) {
        // Taken out of marches before it is played, or its queue would be both on the way and on
        // the wall.
        const March march = std::move(*first);
        marches.erase(first);
        arrive(realm, march, march.arrives);
      } else {
        strikeWalls(realm);
        if (!over) takeTurns(turn);
        turn += TURN;
      }
    }
    if (!over && until >= endTime()) end(realm);
  };
  // When the clock goes back a little, what has been stays. But what was over while it was ahead is held again.
  constexpr int64_t A_LITTLE = 3600;
  const int64_t earliest = over ? start : start - rules::prepares - A_LITTLE;
  // The old siege is played to its end first, so that its prizes are paid and its heir is settled
  // before begin() clears both.
  if (start < next || realm.now() < earliest) {
    playTo(endTime());
    begin(next);
  }
  playTo(std::min(realm.now(), endTime()));
}

SiegeStage Siege::stage(const Realm& realm) const {
  return over ? STAGE_END : realm.now() < start ? STAGE_PREPARE : STAGE_GAME;
}
int64_t Siege::endTime() const { return start + rules::lasts; }

void Siege::begin(int64_t time) {
  start = turn = time;
  over = false;
  defender = holder();
  heir = -1;
  castle.clear();
  marches.clear();
  scores.clear();
  for (int y = 1; y <= rules::rows; ++y)
    for (int x = 1; x <= rules::columns; ++x) {
      const int health = y == 1 ? rules::innerHealth : rules::outerHealth;
      Wall wall{.is = {.x = x, .y = y, .hp = health, .maxHp = health}};
      // The inner row, y 1, starts with two queues of guards, the others with one. No person
      // stands behind them, but they carry the defender's server.
      for (int i = 0; i < (y == 1 ? 2 : 1); ++i) {
        WarQueue guards = garrisonOf(nullptr, y == 1 ? INNER_GUARDS : GUARDS, dice(time, x, y, i), time);
        guards.serverId = defender;
        guards.serverID = serverLabel(defender);
        wall.holders.push_back(std::move(guards));
      }
      castle.push_back(std::move(wall));
    }
}

// The castle goes to the server that has done most to take it.
void Siege::end(Realm& realm) {
  // Set first, so that stage() and concerns() already tell of a finished siege while the queues go
  // home.
  over = true;
  const bool taken = isTaken();
  for (const March& march : marches) sendHome(realm, march.queue);
  for (Wall& wall : castle)
    for (const WarQueue& queue : std::exchange(wall.holders, {})) sendHome(realm, queue);
  marches.clear();
  std::map<int32_t, int> servers;
  for (const Fighter& fighter : scores) {
    servers[fighter.server] += fighter.score.score;
    const std::string account = accountOf(realm, fighter.score.id);
    if (account.empty()) continue;
    // Attackers win when the castle is taken (false != true), defenders when it is not (true !=
    // false).
    const bool won = (fighter.server == defender) != taken;
    realm.account(account).part<Bag>().earn(WAR_POINTS, fighter.score.score);
    sendMail(realm, account, won ? MAIL_SIEGE_WON : MAIL_SIEGE_LOST, {fighter.score.score},
             {{COINS, won ? 12000 : 5000}, {DIAMONDS, won ? 20 : 5}});
  }
  // The defender cannot be its own heir. If no other server has scored, heir stays -1; of equal
  // sums the lower server number wins.
  servers.erase(defender);
  if (taken && !servers.empty())
    heir = std::ranges::max_element(servers, {}, &std::pair<const int32_t, int>::second)->first;
}

// --- the walls

const Siege::Wall* Siege::at(int x, int y) const {
  // Null for a place outside the castle. typeOf and arrive use the result at once, so a march must
  // aim at one of its rows and columns.
  const auto wall = std::ranges::find_if(castle, [&](const Wall& each) { return each.is.x == x && each.is.y == y; });
  return wall == castle.end() ? nullptr : &*wall;
}

bool Siege::isTaken() const {
  const auto isRuin = [](const Wall& wall) { return wall.is.isInner() && !wall.is.hp; };
  return std::ranges::count_if(castle, isRuin) >= rules::falls;
}

SiegeMarch Siege::typeOf(const March& march) const {
  // Judged by who holds the wall now, so a march changes its type when the wall changes hands
  // meanwhile.
  return at(march.x, march.y)->is.side == sideOf(march.queue) ? MARCH_TYPE_DEFENCE : MARCH_TYPE_ATTACK;
}

SiegeWall Siege::stateOf(const Wall& wall) const {
  SiegeWall state = wall.is;
  state.defenseCount = int32_t(wall.holders.size());
  for (const March& march : marches)
    state.attackCount += march.x == state.x && march.y == state.y && typeOf(march) == MARCH_TYPE_ATTACK;
  return state;
}

std::vector<SiegeWall> Siege::walls() const {
  std::vector<SiegeWall> all;
  for (const Wall& wall : castle) all.push_back(stateOf(wall));
  return all;
}

void Siege::send(Realm& realm, int x, int y, WarQueue queue) {
  marches.push_back({x, y, realm.now() + (y == 1 ? rules::marchInner : rules::marchOuter), std::move(queue)});
}

void Siege::arrive(Realm& realm, March march, int64_t now) {
  Wall& wall = *at(march.x, march.y);
  // A standing wall of the other side is stormed. A ruin of either side, or a full wall of one's
  // own, sends the queue back without points.
  if (wall.is.side != sideOf(march.queue) && wall.is.hp) return storm(realm, wall, std::move(march.queue), now);
  if (!wall.is.hp || wall.holders.size() >= rules::holders) {
    tell(realm, march.queue, wall.is, SiegeNews::back, 0);
    return sendHome(realm, march.queue);
  }
  tell(realm, march.queue, wall.is, SiegeNews::defence, rules::stoodGuard);
  wall.holders.push_back(std::move(march.queue));
}

void Siege::storm(Realm& realm, Wall& wall, WarQueue queue, int64_t now) {
  // The fight changes both sides in place. Losses and news need the queues as they were, matched
  // by index with what is left of them, so the fallen may be erased only after the loop.
  const std::vector<WarQueue> before = wall.holders;
  std::vector<WarQueue> attackers{queue};
  const WarOutcome outcome =
      fightQueues(battleTables(), attackers, wall.holders, newLuck(dice(now, wall.is.x, wall.is.y, queue.id)), now);
  countLosses(realm, {queue}, attackers);
  countLosses(realm, before, wall.holders);
  std::set<int64_t> paid;  // once each, however many queues he has there
  for (size_t i = 0; i < before.size(); ++i) {
    const bool held = !isFallen(wall.holders[i]), pays = held && paid.insert(before[i].id).second;
    tell(realm, before[i], wall.is, held ? SiegeNews::defwin : SiegeNews::deflost, pays ? rules::fightWon : 0);
    if (!held) sendHome(realm, wall.holders[i]);
  }
  std::erase_if(wall.holders, isFallen);
  tell(realm, queue, wall.is, outcome.attackWon ? SiegeNews::atkwin : SiegeNews::atklost,
       outcome.attackWon ? rules::fightWon : 0);
  // Whoever loses goes home as the fight has left him, not as he came.
  if (!outcome.attackWon) return sendHome(realm, attackers[0]);
  wall.is.side = sideOf(queue);
  wall.holders = std::move(attackers);
}

int Siege::hit(Realm& realm, Wall& wall, int64_t hero) {
  const WarQueue* queue = wall.queueOf(hero);
  if (!queue || wall.is.side != SIDE_ATTACK || sideOf(*queue) != SIDE_ATTACK || !wall.is.hp ||
      stage(realm) != STAGE_GAME)
    return RESULT_SIEGE_NOT_NOW;
  // The rest belongs to the wall, not to the hero: after one hit the others who stand there wait
  // too. Strikes of rivals do not touch attackTime.
  if (wall.attackTime + rules::hitEvery > realm.now()) return RESULT_SIEGE_REST;
  wall.attackTime = realm.now();
  damage(realm, wall, *queue, 1);
  return 0;
}

void Siege::damage(Realm& realm, Wall& wall, const WarQueue& by, int hits) {
  // The queue may lie in wall.holders, which is emptied below, so its points are counted before
  // that.
  score(by, hits * rules::wallHit);
  // Never below 0, which marks a ruin: 5 left and a hit of 20 give 0. The points are not cut for
  // the surplus.
  wall.is.hp = std::max(0, wall.is.hp - hits * rules::hit);
  if (wall.is.hp) return;
  std::set<int64_t> paid;
  for (const WarQueue& queue : std::exchange(wall.holders, {})) {  // there is nothing left to stand on
    tell(realm, queue, wall.is, SiegeNews::atkwin, paid.insert(queue.id).second ? rules::wallRuined : 0);
    sendHome(realm, queue);
  }
  if (isTaken()) end(realm);
}

// --- the rivals

void Siege::strikeWalls(Realm& realm) {
  for (Wall& wall : castle) {
    if (over) return;
    const auto rivals = std::ranges::find_if(wall.holders, [](const WarQueue& queue) { return rival(queue.id); });
    // The first rival on the wall strikes, as a copy, because damage() empties the holders when
    // the wall falls.
    if (wall.is.side == SIDE_ATTACK && wall.is.hp && rivals != wall.holders.end())
      damage(realm, wall, WarQueue(*rivals), RIVAL_HITS);
  }
}

void Siege::takeTurns(int64_t now) {
  const uint32_t chance = newLuck(dice(start, now));
  // Separate parts of chance set the two numbers: 6 sends one attacker (6 % 2 = 0) and two
  // defenders (3 % 2 = 1).
  for (uint32_t i = 0; i < 1 + chance % 2; ++i) sendRival(SIDE_ATTACK, newLuck(dice(now, i, 1)), now);
  for (uint32_t i = 0; i < 1 + chance / 2 % 2; ++i) sendRival(SIDE_DEFENCE, newLuck(dice(now, i, 2)), now);
}

bool Siege::isBusy(int64_t id) const {
  return std::ranges::any_of(marches, [&](const March& march) { return march.queue.id == id; }) ||
         std::ranges::any_of(castle, [&](const Wall& wall) { return findBy(wall.holders, &WarQueue::id, id); });
}

// Whether the hero has a queue there, or a prize to come.
bool Siege::concerns(int64_t hero) const {
  const auto same = [&](const Fighter& fighter) { return fighter.score.id == hero; };
  return !over && (isBusy(hero) || std::ranges::any_of(scores, same));
}

// Attackers look for a fight; defenders win back what was lost, and else stand where few do.
void Siege::sendRival(SiegeSide side, uint32_t chance, int64_t now) {
  const auto servers = uint32_t(nationCities().size());
  // Skips the defender: with 5 servers and defender 3, a remainder of 2 gives (3 + 1 + 2) % 5 = 1,
  // and none of the remainders 0 to 3 gives 3.
  const int other = (defender + 1 + int(chance % (servers - 1))) % int(servers);
  const std::vector<Person>& people = rivalsOf(side == SIDE_DEFENCE ? defender : other);
  const Person& person = people[chance / 16 % people.size()];
  if (isBusy(person.roleId)) return;
  const std::vector<SiegeWall> all = walls();
  std::vector<const SiegeWall*> aims;
  // The first pass takes walls of the other side; the second is for defenders who found none, and
  // takes their own walls with a free place. Walls with an attack under way are passed over in
  // both.
  for (const bool fights : {true, false}) {
    if (!aims.empty() || (side == SIDE_ATTACK && !fights)) break;
    for (const SiegeWall& wall : all)
      if (wall.hp && !wall.attackCount && (wall.side != side) == fights &&
          (fights || wall.defenseCount < rules::holders) &&
          (side == SIDE_DEFENCE || !wall.isInner() || isCanAttackInWall(all)))
        aims.push_back(&wall);
  }
  if (aims.empty()) return;
  const SiegeWall& aim = *aims[chance / 256 % aims.size()];
  WarQueue queue = garrisonOf(&person, std::min(person.level, STRONGEST), chance, now);
  // Here now is the time of the turn being played, not the clock's, so a turn caught up late sends
  // its march as if on time.
  marches.push_back({aim.x, aim.y, now + rules::marchOuter, std::move(queue)});
}

// --- the scores

void Siege::score(const WarQueue& queue, int points) {
  // A queue without an id earns nothing, and zero points make no entry.
  if (!queue.id || !points) return;
  const auto same = [&](const Fighter& fighter) { return fighter.score.id == queue.id; };
  auto known = std::ranges::find_if(scores, same);
  if (known == scores.end())
    known = scores.insert(
        known, {{.id = queue.id, .name = queue.name, .body = queue.body, .level = queue.level}, queue.serverId});
  known->score.score += points;
  // Stable, so of equal scores whoever was ahead stays ahead.
  std::ranges::stable_sort(scores, std::greater(), [](const Fighter& fighter) { return fighter.score.score; });
}

void Siege::tell(Realm& realm, const WarQueue& queue, const SiegeWall& wall, const char* news, int points) {
  score(queue, points);
  keepSiegeRecord(realm, queue.id, {news, wall.x, wall.y, points, queue.queue});
  // A session hears of it only while the siege keeps up with the clock: news of the turn at 20:10
  // until 20:11. For older turns the record kept above must do.
  Session* session = realm.now() <= turn + TURN ? sessionOf(realm, queue.id) : nullptr;
  if (!session) return;  // its hero comes later, and reads it there
  std::vector<std::string> words{std::to_string(placeOf(wall)), news};
  if (points) words.push_back(std::to_string(points));
  session->result(points ? RESULT_SIEGE_SCORED : RESULT_SIEGE_NEWS, std::move(words));
}

Siege& siege(Realm& realm) {
  Siege& siege = realm.common().part<Siege>();
  siege.live(realm);
  return siege;
}

}  // namespace realm
