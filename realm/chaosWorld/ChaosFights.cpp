// Whom a hero meets in the world of chaos: robbers, those who lead them, and other players, who rob and are robbed.

#include <algorithm>
#include <set>

#include "realm/Every.h"
#include "realm/Texts.h"
#include "realm/aims/Deeds.h"
#include "realm/campaign/Campaign.h"
#include "realm/chaosWorld/ChaosPlayers.h"
#include "realm/fight/FairMatch.h"
#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/map/Map.h"
#include "realm/role/Hero.h"
#include "realm/team/Teams.h"

namespace realm {
namespace {

constexpr int ROBBERS = 6, GATEKEEPER = 916;
constexpr int ROBBER_REST = 15, PEACE = 300;  // seconds

struct Robber {
  int id = 0, entry = 0, spot = 0;
  int64_t backAt = 0;
};

// What is known of a hero there only while his player is connected.
struct Chaos {
  explicit Chaos(Session& session) : awakeAt(session.realm.seconds()), busyAt(awakeAt) {}
  std::vector<Robber> robbers;
  int area = 0;               // where the robbers are
  int64_t nextRobbery = 0;    // of the hero, at the earliest
  std::optional<bool> alone;  // as his player knows it
  int64_t awakeAt;            // when he has come or fought last, by Realm::seconds
  int64_t busyAt;             // the same, but a result that he leaves open counts for a moment only
  int battles = 0;            // that he has begun here
  int64_t leaderSince = 0;    // since when the leader had stood there whom he has met last
  int64_t captain = 0;        // behind whom he fights
  int followed = 0;           // so many of that captain's battles the hero has fought, or missed
  int before = 0;             // so many of them had begun before he came
};

const RobberConfig& areaOf(Session& session) { return robberAreas().at(session.part<ChaosHero>().area); }

std::vector<Robber>& robbersOf(Session& session) {
  Chaos& chaos = session.kept<Chaos>();
  const RobberConfig& area = areaOf(session);
  if (!becomes(chaos.area, area.mapId)) return chaos.robbers;
  chaos.robbers.clear();
  chaos.nextRobbery = session.realm.now() + PEACE;
  for (int i = 0; i < ROBBERS; ++i)
    chaos.robbers.push_back({CHAOS_ROBBER + i, area.robbers[size_t(i) % area.robbers.size()], i * 5 + 2});
  return chaos.robbers;
}

// --- who stands there

const std::string& nameOf(int monster) { return battleTables().kinds.at(monster).Name; }

MapPerson standing(int foe, int monster, std::pair<int32_t, int32_t> at, int percent = 100) {
  return {.id = foe,
          .name = nameOf(monster),
          .art = monster,
          .x = at.first,
          .y = at.second,
          .waits = true,
          .percent = percent};
}

std::vector<Session*> othersInRoom(Session& session) {
  std::vector<Session*> others;
  for (Session* other : session.realm.players)
    if (other != &session && other->part<ChaosHero>().isInRoomOf(session.part<ChaosHero>())) others.push_back(other);
  return others;
}

bool isInArea(Session& session) {
  const int area = session.part<ChaosHero>().area;
  return area && area == mapOf(session);
}

bool isLeader(int64_t foe) { return foe == CHAOS_BOSS || foe == CHAOS_HARD; }
int64_t leaderAt(Session& session, int64_t foe) {
  const ChaosRoom& room = roomOf(session);
  return foe == CHAOS_BOSS ? room.bossAt : foe == CHAOS_HARD ? room.hardAt : 0;
}
int monsterOf(const RobberConfig& area, int64_t leader) {  // 0: this area has no such leader
  const size_t number = leader == CHAOS_BOSS ? 0 : 1;
  return number < area.Boss1.size() ? area.Boss1[number] : 0;
}
bool isLeaderHere(Session& session, int64_t leader) {
  return monsterOf(areaOf(session), leader) && leaderAt(session, leader) <= session.realm.now();
}

void fill(Session& session, std::vector<MapPerson>& people) {
  if (!isInArea(session)) return;
  const int64_t now = session.realm.now();
  const RobberConfig& area = areaOf(session);
  const ChaosRoom& room = roomOf(session);
  people.push_back(
      {.id = CHAOS_GATE, .name = realmText("gatekeeper"), .art = GATEKEEPER, .x = 760, .y = 1660, .waits = true});
  if (isLeaderHere(session, CHAOS_BOSS))
    people.push_back(standing(CHAOS_BOSS, monsterOf(area, CHAOS_BOSS), {640, 330}, 170));
  if (isLeaderHere(session, CHAOS_HARD))
    people.push_back(standing(CHAOS_HARD, monsterOf(area, CHAOS_HARD), {1060, 400}, 130));
  const std::vector<Session*> others = othersInRoom(session);
  std::set<int64_t> fought;  // leaders are there for everybody, and bear a mark while somebody else fights them
  for (Session* other : others)
    if (isInBattle(*other)) fought.insert(other->part<ChaosHero>().foe);
  for (MapPerson& leader : people)
    if (fought.contains(leader.id)) leader.status = STATUS_TYPE_FIGHT;
  for (const Robber& robber : robbersOf(session))
    if (robber.backAt <= now) people.push_back(standing(robber.id, robber.entry, chaosSpot(robber.spot, true)));
  const auto taken = room.taken();
  for (Session* other : others) {
    MapPerson& person = people.emplace_back(realm::standing(*other));
    std::tie(person.x, person.y) = chaosSpot(freeSpot(taken, uint32_t(person.id)), false);
    if (fought.contains(person.id)) person.status |= STATUS_TYPE_FIGHT;
  }
  for (const ChaosDweller& dweller : room.dwellers) {
    MapPerson& person = people.emplace_back(asMapPerson(*personOf(session.realm, dweller.id)));
    std::tie(person.x, person.y) = chaosSpot(dweller.spot, false);
    person.status = dweller.guilt | (dweller.token ? STATUS_TYPE_TICKET : 0);
    if (dweller.busyUntil <= now) continue;
    person.status |= STATUS_TYPE_FIGHT;
    person.until = dweller.busyUntil;
  }
}

// --- fights

constexpr int PERCENT = 100, RAGE = 20, WRATH = -30;  // what these add to the attack and the defence

bool begin(Session& session, BattleRecord record, Settle settle) {
  ++session.kept<Chaos>().battles;
  return beginFight(session, std::move(record), std::move(settle));
}

// Nothing when nobody stands in the lineup; the player is told.
std::optional<BattleRecord> muster(Session& session, opFightType type) {
  BattleRecord record = musterTeam(session, type, BattleQueueType::Campaign);
  if (record.left.power == 0) return session.result(RESULT_NO_LINEUP), std::nullopt;
  const ChaosHero& hero = session.part<ChaosHero>();
  const int64_t now = session.realm.now();
  const int percent = PERCENT + (hero.has("kuangnu", now) ? RAGE : 0) + (hero.wrathUntil > now ? WRATH : 0);
  for (BattleFighter& fighter : record.fighters)
    for (int32_t* power : {&fighter.attack, &fighter.defence}) *power = *power * percent / PERCENT;
  return record;
}

int fightCost(Session& session, int64_t time) {
  const ChaosHero& hero = session.part<ChaosHero>();
  return configRobber::power * (hero.potionUntil > time ? hero.potion : 1);
}

bool paysStamina(Session& session) {
  const int64_t now = session.realm.now();
  if (isTired(session, now)) return session.result(RESULT_NO_STAMINA), false;
  payStamina(session, fightCost(session, now));
  sendStamina(session);
  return true;
}

void afterwards(Session& session) {
  tellChaos(session);
  if (!session.part<ChaosHero>().area) return;  // the hero has fallen, and is banished
  sendPeople(session);
}

void win(Session& session, FightResult::CommonList& list, int entry, int count) {
  if (contains(DEBRIS, entry)) count = std::min(count, roomForDebris(*session.account, entry));
  if (count < 1) return;
  session.part<Bag>().put(entry, count);
  list.itemList.push_back({entry, count});
}

// Else nobody would know why a victory leaves none.
void tellWhenFull(Session& session) {
  if (roomForDebris(*session.account, areaOf(session).debris()) < 1) resultAfterFight(session, RESULT_CHAOS_FULL);
}

// A few robbers, or one of their leaders with more of them.
CampaignStage robbersAs(Session& session, int64_t foe) {
  const RobberConfig& area = areaOf(session);
  const int level = std::clamp(session.part<Hero>().level, area.level, area.high);
  CampaignStage stage{.camLevel = level, .enemy = std::vector<int>(6), .force = 200 + 38 * level};
  const auto& common = area.robbers;
  const int count = foe == CHAOS_BOSS ? 5 : foe == CHAOS_HARD ? 4 : 3;
  for (int i = 0; i < count; ++i) stage.enemy[size_t(i)] = common[size_t(foe + i) % common.size()];
  if (isLeader(foe))
    stage.enemy[1] = monsterOf(area, foe);
  else if (const Robber* robber = findBy(robbersOf(session), &Robber::id, int(foe)))
    stage.enemy[1] = robber->entry;
  if (foe == CHAOS_BOSS) stage.force = stage.force * 5 / 4;
  stage.name = nameOf(stage.enemy[1]);
  const int worth = foe == CHAOS_BOSS ? 8 : foe == CHAOS_HARD ? 3 : 1;
  stage.plrExp = 6 * level * worth;
  stage.funds = 40 * level * worth;
  return stage;
}

// What the hero uses there counts as it did at that time.
void winOver(Session& session, int64_t foe, int64_t time, FightResult::CommonList& list) {
  ChaosHero& hero = session.part<ChaosHero>();
  const std::vector<int>& finds = areaOf(session).room(hero.kind).itemList;
  const bool boss = foe == CHAOS_BOSS, leader = isLeader(foe);
  const int times = gainOf(session, time), effect = robberEffect(peopleAround(session));
  ++hero.kills;
  tell(session, Deed::ChaosVictory);
  CampaignStage stage = robbersAs(session, foe);
  stage.plrExp *= times;
  stage.funds = stage.funds * times * effect / 100 * robberCoins(hero.kind) / 100;
  reward(session, stage, list);
  const int debris = boss ? 30 : leader ? 12 : 3 + int(session.realm.random() % 3);
  win(session, list, areaOf(session).debris(),
      std::max(1, debris * effect / 100) * times * (hero.has("lieshazhe", time) ? 2 : 1));
  if (leader) win(session, list, CHAOS_TOKEN, boss ? 2 * times : times);
  const int chance = leader ? 100 : configRobber::findChance * (hero.has("xingyunxing", time) ? 2 : 1);
  if (!finds.empty() && session.realm.random() % 100 < unsigned(chance))
    win(session, list, finds[session.realm.random() % finds.size()], boss ? 2 * times : times);
}

// A hero who comes too late for a leader has beaten only the robbers around him, unless it was a teammate who was
// faster. `since` tells when that leader had come. The potion counts as it did when the fight had `begun`.
FightResult settleRobbers(Session& session, const BattleRecord& record, int64_t foe, int64_t since, int64_t begun) {
  const ChaosHero& hero = session.part<ChaosHero>();
  FightResult result;
  afterFight(session).push_back(&afterwards);
  if (record.winner() != FIGHT_LEFT || !hero.area) return result;
  const int64_t now = session.realm.now();
  if (isLeader(foe)) {
    if (!roomOf(session).isBeatenBy({heroId(session), since, foe == CHAOS_BOSS}, foughtFor(session).team, now)) {
      foe = CHAOS_ROBBER;
      resultAfterFight(session, RESULT_CHAOS_GONE);
    }
  } else if (Robber* robber = findBy(robbersOf(session), &Robber::id, int(foe))) {
    std::vector<int> taken;
    for (const Robber& other : robbersOf(session)) taken.push_back(other.spot);
    robber->spot = freeSpot(taken, session.realm.random());
    robber->backAt = now + ROBBER_REST;
  }
  tellWhenFull(session);
  winOver(session, foe, begun, result.commonList);
  return result;
}

void fightRobbers(Session& session, int64_t foe, int64_t since) {
  auto record = muster(session, FIGHT_TYPE_EVENT);
  if (!record || !paysStamina(session)) return;
  session.part<ChaosHero>().foe = foe;
  session.kept<Chaos>().leaderSince = since;
  musterEnemies(*record, robbersAs(session, foe));
  begin(session, std::move(*record), noting(&settleRobbers, foe, since, session.realm.now()));
}

// --- players

FightResult settleRobbery(Session& session, const BattleRecord& record, int64_t begun) {
  const BattleLeader& rival = record.right;
  FightResult result{.target = playerOf(rival)};
  afterFight(session).push_back(&afterwards);
  ChaosHero& hero = session.part<ChaosHero>();
  const auto own = hero.area ? chaosPlayer(session, heroId(session)) : nullptr;
  const auto other = hero.area ? chaosPlayer(session, rival.roleId) : nullptr;
  if (own && !other && record.winner() == FIGHT_LEFT) resultAfterFight(session, RESULT_CHAOS_ESCAPED, {rival.name});
  if (!own || !other) return result;
  if (!hero.attacks) session.kept<Chaos>().nextRobbery = session.realm.now() + PEACE;
  if (ChaosDweller* dweller = roomOf(session).find(rival.roleId)) dweller->busyUntil = 0;

  const bool won = record.winner() == FIGHT_LEFT;
  const bool isRobbery = won == hero.attacks;  // else whoever was attacked has won
  ChaosPlayer &winner = won ? *own : *other, &loser = won ? *other : *own;
  const int debris = areaOf(session).debris();  // whoever falls may be out of it in a moment
  const int64_t winnerId = won ? heroId(session) : rival.roleId, loserId = won ? rival.roleId : heroId(session);
  result.pk.targetStatus = other->guilt();
  const bool revenge = winner.avenges(loserId), innocent = !loser.guilt();
  // Somebody else may have robbed the loser meanwhile.
  ChaosPlayer::Loot loot = isRobbery && loser.isSafe() ? ChaosPlayer::Loot() : loser.lose(revenge ? 2 : 1);
  const ChaosPlayer::Loot lost = loot;
  if (won && isStranger(rival.roleId)) loot.debris *= gainOf(session, begun);  // friends take turns
  if (won && lost.debris) tellWhenFull(session);
  winner.win(loot);
  if (isRobbery && innocent && !revenge) winner.sin();
  if (isRobbery) loser.wasRobbedBy(winnerId, lost, !revenge);
  if (!isRobbery && !won) winner.hasBeaten(loserId, loot);  // the winner's player has seen no battle
  loser.atone();

  const int sign = won ? 1 : -1;
  hero.kills += won;
  if (won) tell(session, Deed::ChaosVictory);
  result.pk.piece = debris;
  result.pk.pieceCount = sign * loot.debris;
  result.pk.ticket = sign * loot.tokens;
  result.pk.status = hero.guilt(session.realm.now());
  if (won && revenge) resultAfterFight(session, RESULT_CHAOS_AVENGED, {rival.name});
  return result;
}

// Whoever attacks pays with his stamina and his own peace.
bool fightPlayer(Session& session, int64_t id, bool attacks) {
  constexpr int A_FIGHT = 180;
  auto record = muster(session, FIGHT_TYPE_PK);
  if (!record || (attacks && !paysStamina(session))) return false;
  opposeAsMet(session.realm, *record, id, BattleQueueType::Campaign, attacks);
  ChaosHero& hero = session.part<ChaosHero>();
  hero.foe = id;
  hero.attacks = attacks;
  if (attacks) hero.end("pkprotect");
  if (ChaosDweller* dweller = roomOf(session).find(id)) dweller->busyUntil = session.realm.now() + A_FIGHT;
  return begin(session, std::move(*record), noting(&settleRobbery, session.realm.now()));
}

void attack(Session& session, int64_t id, const ChaosPlayer& victim) {
  const std::string name = personOf(session.realm, id)->roleName;
  if (victim.isBusy()) return session.result(RESULT_CHAOS_BUSY, {name});
  if (victim.isSafe()) return session.result(RESULT_CHAOS_SAFE, {name});
  fightPlayer(session, id, true);
  Session* player = isInBattle(session) ? sessionOf(session.realm, id) : nullptr;
  if (player) player->result(RESULT_CHAOS_ATTACKED, {session.part<Hero>().name});  // he sees nothing of it
}

// Nobody leads the hero. Nor does he wait for a captain who has gone elsewhere, or who fights no more, be it before an
// open result: the hour is paid.
bool isAlone(Session& session) {
  constexpr int64_t A_BREAK = 60;  // seconds
  if (matesOf(session).empty() || leadsTeam(session)) return true;
  Session* captain = captainOf(session);
  if (!captain) return !livesHere(matesOf(session).front().roleId);  // the captain has lost his connection
  const bool rests = !isBusy(*captain) && session.realm.seconds() > captain->kept<Chaos>().busyAt + A_BREAK;
  return rests || !session.part<ChaosHero>().isInRoomOf(captain->part<ChaosHero>());
}
const Beat ALONE(+[](Session& session) {
  Chaos& chaos = session.kept<Chaos>();
  const bool isInside = session.part<ChaosHero>().area;
  if (!isInside || isFighting(session)) chaos.awakeAt = session.realm.seconds();
  if (!isInside || isBusy(session)) chaos.busyAt = session.realm.seconds();
  if (!isInside) return chaos.alone.reset();
  const bool alone = isAlone(session), isNews = alone || chaos.alone;
  if (!becomes(chaos.alone, std::optional(alone))) return;
  session.send(G2C_ROBBER_ALONE{alone});
  Session* captain = captainOf(session);
  if (!isNews || !captain) return;
  const bool isHere = session.part<ChaosHero>().isInRoomOf(captain->part<ChaosHero>());
  session.result(!alone ? RESULT_CHAOS_CAPTAIN_LEADS : isHere ? RESULT_CHAOS_CAPTAIN_RESTS : RESULT_CHAOS_CAPTAIN_GONE);
});

void meet(Session& session, int64_t id) {
  const ChaosHero& hero = session.part<ChaosHero>();
  if (!isInArea(session) || hero.awaySince || isFighting(session) || id == heroId(session)) return;
  if (id == CHAOS_GATE) return leaveChaos(session);
  if (!isAlone(session)) return session.result(RESULT_TEAM_NOT_CAPTAIN);
  if (isMate(session, id)) return session.result(RESULT_CHAOS_MATE, {personOf(session.realm, id)->roleName});
  if (const auto player = chaosPlayer(session, id); player && player->isHere()) return attack(session, id, *player);
  const Robber* robber = findBy(robbersOf(session), &Robber::id, int(id));
  const bool isThere = isLeader(id) ? isLeaderHere(session, id) : robber && robber->backAt <= session.realm.now();
  isThere ? fightRobbers(session, id, leaderAt(session, id)) : session.result(RESULT_CHAOS_GONE);
}

const MapLife AREAS(MapLife::ANYWHERE, &fill, &meet);

// Now and then a stranger falls upon the hero; upon a guilty one sooner. Nobody hides behind an open result.
const Beat DANGER(+[](Session& session) {
  constexpr uint32_t SELDOM = 180;  // seconds, about
  const ChaosHero& hero = session.part<ChaosHero>();
  const int64_t now = session.realm.now();
  if (!hero.area || hero.awaySince || isBusy(session)) return;
  robbersOf(session);
  if (session.kept<Chaos>().nextRobbery > now || hero.has("pkprotect", now)) return;
  if (session.realm.random() % (hero.guilt(now) ? SELDOM / 3 : SELDOM)) return;
  auto& dwellers = roomOf(session).dwellers;
  if (dwellers.empty()) return;
  ChaosDweller& robber = dwellers[session.realm.random() % dwellers.size()];
  const int64_t id = robber.id;
  if (robber.busyUntil <= now && fightPlayer(session, id, false))
    session.result(RESULT_CHAOS_ATTACKED, {personOf(session.realm, id)->roleName});
});

void fightNextRobber(Session& session) {
  for (const Robber& robber : robbersOf(session))
    if (robber.backAt <= session.realm.now()) return fightRobbers(session, robber.id, 0);
}

// One battle for each of the captain's, however short it was, and against the same leader.
void followIntoBattle(Session& session, Session& captain) {
  Chaos& own = session.kept<Chaos>();
  const Chaos& ahead = captain.kept<Chaos>();
  if (own.followed == ahead.battles) return;
  ++own.followed;
  const int64_t foe = captain.part<ChaosHero>().foe;
  if (ahead.battles > own.before && isLeader(foe)) return fightRobbers(session, foe, ahead.leaderSince);
  fightNextRobber(session);
}

// Behind another player the hero rests between two battles, so that he can go home, and misses what is over by then. A
// captain who lives here looks for robbers as long as the hero can fight.
const Beat LEAD(+[](Session& session) {
  constexpr int EVERY = 12, REST = 5;  // seconds
  Chaos& chaos = session.kept<Chaos>();
  const int64_t now = session.realm.now();
  Session* captain = captainOf(session);
  const int battles = captain ? captain->kept<Chaos>().battles : 0;
  const bool isAnother = becomes(chaos.captain, captain ? heroId(*captain) : 0);
  const bool rests = !isFighting(session) && session.realm.seconds() < chaos.awakeAt + REST;
  for (int* counted : {&chaos.followed, &chaos.before})  // whoever comes back counts his anew
    *counted = std::min(isAnother ? 0 : *counted, battles);
  if (isAnother) chaos.before = battles;
  if (isAnother || !session.part<ChaosHero>().area || isAlone(session) || rests) {
    chaos.followed = std::max(chaos.followed, captain && isFighting(*captain) ? battles - 1 : battles);
    return;
  }
  if (isFighting(session) || isTired(session, now)) return;
  if (captain) return followIntoBattle(session, *captain);
  if (isTimeFor(session, EVERY) && livesHere(matesOf(session).front().roleId)) fightNextRobber(session);
});

// --- revenge

const Answer KILLERS(+[](Session& session, const C2G_ROBBER_KILLER_LIST&) {
  G2C_ROBBER_KILLER_LIST list;
  for (const ChaosHero::Killer& killer : session.part<ChaosHero>().killers)
    list.killers.push_back({killer.time, killer.id, personOf(session.realm, killer.id)->roleName});
  session.send(list);
});

// Strangers wait where they have robbed the hero. Another player may have gone.
const Answer POSITION(+[](Session& session, const C2G_ROBBER_KILL_POS& message) {
  for (const ChaosHero::Killer& killer : session.part<ChaosHero>().killers) {
    if (killer.id != message.id) continue;
    if (isStranger(killer.id)) return session.send(G2C_ROBBER_KILL_POS{killer.area, killer.room, killer.id});
    Session* other = sessionOf(session.realm, killer.id);
    const ChaosHero* there = other ? &other->part<ChaosHero>() : nullptr;
    if (there && there->area) return session.send(G2C_ROBBER_KILL_POS{there->area, there->room, killer.id});
    return session.result(RESULT_CHAOS_ELSEWHERE, {personOf(session.realm, killer.id)->roleName});
  }
});

}  // namespace

bool isTired(Session& session, int64_t time) { return session.part<Bag>().money(STAMINA) < fightCost(session, time); }

void fightAlone(Session& session, int64_t time, FightResult::CommonList& list) {
  restUntil(session, time);
  if (isTired(session, time)) return;
  session.part<Bag>().earn(STAMINA, -fightCost(session, time));
  winOver(session, CHAOS_ROBBER, time, list);
}

}  // namespace realm
