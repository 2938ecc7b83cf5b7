// Whom a hero meets in the world of chaos: robbers, those who lead them, and other players, who rob and are robbed.

#include <algorithm>

#include "realm/campaign/Campaign.h"
#include "realm/chaosWorld/ChaosHero.h"
#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/map/Map.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int ROBBERS = 6, GATEKEEPER = 916;
constexpr int ROBBER_REST = 15, PEACE = 300;  // seconds
constexpr size_t KILLERS_KEPT = 20;

struct Robber {
  int id = 0, entry = 0, spot = 0;
  int64_t backAt = 0;
};

// While the player is connected.
struct Chaos {
  explicit Chaos(Session&) {}
  std::vector<Robber> robbers;
  int area = 0;             // theirs
  int64_t nextRobbery = 0;  // of the hero, at the earliest
};

const RobberConfig& areaOf(Session& session) { return robberAreas().at(session.part<ChaosHero>().area); }

std::vector<Robber>& robbersOf(Session& session) {
  Chaos& chaos = session.kept<Chaos>();
  const RobberConfig& area = areaOf(session);
  if (std::exchange(chaos.area, area.mapId) == area.mapId) return chaos.robbers;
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

void fill(Session& session, std::vector<MapPerson>& people) {
  if (!session.part<ChaosHero>().area) return;
  const int64_t now = session.realm.now();
  const RobberConfig& area = areaOf(session);
  const ChaosRoom& room = roomOf(session);
  people.push_back({.id = CHAOS_GATE, .name = "Gatekeeper", .art = GATEKEEPER, .x = 860, .y = 1660, .waits = true});
  if (room.bossAt <= now) people.push_back(standing(CHAOS_BOSS, area.Boss.front(), {640, 330}, 170));
  if (area.Boss.size() > 1 && room.hardAt <= now)
    people.push_back(standing(CHAOS_HARD, area.Boss[1], {1060, 400}, 130));
  for (const Robber& robber : robbersOf(session))
    if (robber.backAt <= now) people.push_back(standing(robber.id, robber.entry, chaosSpot(robber.spot, true)));
  for (const ChaosDweller& dweller : room.dwellers) {
    const Person person = *personOf(session.realm, dweller.id);
    const auto [x, y] = chaosSpot(dweller.spot, false);
    people.push_back({.id = dweller.id,
                      .name = person.roleName,
                      .factionName = person.factionName,
                      .art = person.body,
                      .level = person.level,
                      .status = dweller.guilt | (dweller.token ? STATUS_TYPE_TICKET : 0) |
                                (dweller.busyUntil > now ? STATUS_TYPE_FIGHT : 0),
                      .honour = person.honour,
                      .x = x,
                      .y = y});
  }
}

// --- fights

constexpr int PERCENT = 100, RAGE = 20, WRATH = -30;  // what these add to the attack and the defence

// Nothing when nobody stands in the lineup; the player is told.
std::optional<BattleRecord> muster(Session& session, opFightType type) {
  BattleRecord record = musterHero(session, type, BattleQueueType::Campaign);
  if (record.left.power == 0) return session.result(RESULT_NO_LINEUP), std::nullopt;
  const ChaosHero& hero = session.part<ChaosHero>();
  const int64_t now = session.realm.now();
  const int percent = PERCENT + (hero.has("kuangnu", now) ? RAGE : 0) + (hero.wrathUntil > now ? WRATH : 0);
  for (BattleFighter& fighter : record.fighters)
    for (int32_t* power : {&fighter.attack, &fighter.defence}) *power = *power * percent / PERCENT;
  return record;
}

bool spendStamina(Session& session) {
  const ChaosHero& hero = session.part<ChaosHero>();
  const int cost = configRobber::power * (hero.potionUntil > session.realm.now() ? hero.potion : 1);
  if (session.part<Bag>().money(STAMINA) < cost) return false;
  session.part<Bag>().earn(STAMINA, -cost);
  return true;
}

bool paysStamina(Session& session) {
  if (!spendStamina(session)) return session.result(RESULT_NO_STAMINA), false;
  session.send(G2C_HERO_INFO{{{"power", std::to_string(session.part<Bag>().money(STAMINA))}}});
  return true;
}

void afterwards(Session& session) {
  tellChaos(session);
  sendPeople(session);
  const ChaosRoom& room = roomOf(session);
  session.send(G2C_ROBBER_REFRESH_TIME{room.area, room.bossAt, room.hardAt});
}

// A bag holds only so much debris.
int roomFor(Session& session, int entry) {
  const int most = session.part<Hero>().VIP_level < VIP_OF_BIG_BAGS ? MOST_DEBRIS : MOST_DEBRIS_OF_VIPS;
  return contains(DEBRIS, entry) ? std::max(0, most - session.part<Bag>().count(entry)) : INT32_MAX;
}

void win(Session& session, FightResult::CommonList& list, int entry, int count) {
  count = std::min(count, roomFor(session, entry));
  if (count < 1) return;
  session.part<Bag>().put(entry, count);
  list.itemList.push_back({entry, count});
}

// A few robbers, or one of their leaders with more of them.
CampaignStage robbersAs(Session& session, int64_t foe) {
  const RobberConfig& area = areaOf(session);
  const int level = std::clamp(session.part<Hero>().level, area.level, area.high);
  const bool leads = foe == CHAOS_BOSS || foe == CHAOS_HARD;
  CampaignStage stage{.camLevel = level, .enemy = std::vector<int>(6), .force = 200 + 38 * level};
  const auto& common = area.robbers;
  const int count = foe == CHAOS_BOSS ? 5 : foe == CHAOS_HARD ? 4 : 3;
  for (int i = 0; i < count; ++i) stage.enemy[size_t(i)] = common[size_t(foe + i) % common.size()];
  if (leads) stage.enemy[1] = area.Boss[foe == CHAOS_BOSS ? 0 : 1];
  if (!leads)
    if (const Robber* robber = findBy(robbersOf(session), &Robber::id, int(foe))) stage.enemy[1] = robber->entry;
  if (foe == CHAOS_BOSS) stage.force = stage.force * 5 / 4;
  stage.name = nameOf(stage.enemy[1]);
  const int worth = foe == CHAOS_BOSS ? 8 : foe == CHAOS_HARD ? 3 : 1;
  stage.plrExp = 6 * level * worth;
  stage.funds = 40 * level * worth;
  return stage;
}

void winOver(Session& session, int64_t foe, FightResult::CommonList& list) {
  ChaosHero& hero = session.part<ChaosHero>();
  const int64_t now = session.realm.now();
  const RobberKind& kind = robberKind(hero.kind);
  const bool boss = foe == CHAOS_BOSS, leader = boss || foe == CHAOS_HARD;
  const int times = gainOf(session), effect = robberEffect(int(roomOf(session).dwellers.size()) + 1);
  ++hero.kills;
  CampaignStage stage = robbersAs(session, foe);
  stage.funds = stage.funds * times * effect / 100 * kind.coins / 100;
  reward(session, stage, list);
  const int debris = boss ? 30 : leader ? 12 : 3 + int(session.realm.random() % 3);
  win(session, list, areaOf(session).debris,
      std::max(1, debris * effect / 100) * times * (hero.has("lieshazhe", now) ? 2 : 1));
  if (leader) win(session, list, CHAOS_TOKEN, boss ? 2 : 1);
  const unsigned chance = leader ? 100 : hero.has("xingyunxing", now) ? 50 : 25;
  if (!kind.itemList.empty() && session.realm.random() % 100 < chance)
    win(session, list, kind.itemList[session.realm.random() % kind.itemList.size()], boss ? 2 * times : times);
}

FightResult settleRobbers(Session& session, const BattleRecord& record) {
  const ChaosHero& hero = session.part<ChaosHero>();
  FightResult result;
  afterFight(session).push_back(&afterwards);
  if (record.winner() != FIGHT_LEFT || !hero.area) return result;
  const int64_t now = session.realm.now();
  if (hero.foe == CHAOS_BOSS || hero.foe == CHAOS_HARD)
    roomOf(session).beat(hero.foe == CHAOS_BOSS, now);
  else if (Robber* robber = findBy(robbersOf(session), &Robber::id, int(hero.foe))) {
    std::vector<int> taken;
    for (const Robber& other : robbersOf(session)) taken.push_back(other.spot);
    robber->spot = freeSpot(taken, session.realm.random());
    robber->backAt = now + ROBBER_REST;
  }
  winOver(session, hero.foe, result.commonList);
  return result;
}

void fightRobbers(Session& session, int64_t foe) {
  auto record = muster(session, FIGHT_TYPE_EVENT);
  if (!record || !paysStamina(session)) return;
  session.part<ChaosHero>().foe = foe;
  musterEnemies(*record, robbersAs(session, foe));
  beginFight(session, std::move(*record), &settleRobbers);
}

// --- players

// What the loser has lost, and the winner now has.
int loot(int owned) { return std::min(owned, std::max(3, owned / 3)); }

void beRobbed(Session& session, const BattleLeader& robber, FieldPk& pk) {
  ChaosHero& hero = session.part<ChaosHero>();
  const int64_t now = session.realm.now();
  Bag& bag = session.part<Bag>();
  const auto lose = [&](int entry, int count) {
    for (int left = count; left > 0;) {
      const auto stack = std::ranges::find(bag.all(), entry, &ItemRecord::entry);
      const int some = std::min(stack->count, left);
      bag.remove(stack->id, some);
      left -= some;
    }
  };
  if (!hero.has("busi", now)) {
    pk.piece = areaOf(session).debris;
    pk.pieceCount = -std::min(20, loot(bag.count(pk.piece)));
    lose(pk.piece, -pk.pieceCount);
    pk.ticket = -std::min(1, bag.count(CHAOS_TOKEN));
    lose(CHAOS_TOKEN, -pk.ticket);
    if (ChaosDweller* dweller = roomOf(session).find(robber.roleId)) {
      dweller->debris -= pk.pieceCount;
      dweller->token |= pk.ticket < 0;
    }
  }
  hero.give("pkprotect", now + PEACE);
  if (!hero.attacks) {
    std::erase_if(hero.killers, [&](const ChaosHero::Killer& killer) { return killer.id == robber.roleId; });
    hero.killers.insert(hero.killers.begin(), {robber.roleId, now, hero.area, hero.room});
    if (hero.killers.size() > KILLERS_KEPT) hero.killers.pop_back();
  }
  if (const int guilt = hero.guilt(now)) {
    const int minutes = guilt == STATUS_TYPE_EREN ? 5 : guilt == STATUS_TYPE_BAOTU ? 15 : 30;
    hero.guiltUntil = 0;  // that has been the price
    afterFight(session).push_back([minutes](Session& player) {
      banish(player, minutes);
      player.result(RESULT_CHAOS_FALLEN, {std::to_string(minutes)});
      leaveChaos(player);
    });
  }
}

void rob(Session& session, const BattleLeader& victim, FieldPk& pk) {
  ChaosHero& hero = session.part<ChaosHero>();
  const int64_t now = session.realm.now();
  ++hero.kills;
  const bool avenges =
      std::erase_if(hero.killers, [&](const ChaosHero::Killer& killer) { return killer.id == victim.roleId; });
  ChaosDweller* dweller = roomOf(session).find(victim.roleId);
  if (!dweller) return;  // he had left meanwhile
  pk.piece = areaOf(session).debris;
  const int taken = loot(dweller->debris);
  pk.pieceCount = std::min(taken * (avenges ? 2 : 1), roomFor(session, pk.piece));
  if (pk.pieceCount) session.part<Bag>().put(pk.piece, pk.pieceCount);
  pk.ticket = std::exchange(dweller->token, false);
  if (pk.ticket) session.part<Bag>().put(CHAOS_TOKEN, 1);
  dweller->debris -= taken;
  dweller->safeUntil = now + PEACE;
  if (avenges)
    afterFight(session).push_back(
        [name = victim.name](Session& player) { player.result(RESULT_CHAOS_AVENGED, {name}); });
  if (avenges || !hero.attacks || pk.targetStatus) return;
  hero.guiltUntil = std::max(hero.guiltUntil, now) + GUILT_OF_A_ROBBERY * GUILT_SECONDS;
  if (hero.guilt(now) == STATUS_TYPE_MOTOU) hero.wrathUntil = now + PEACE;
}

FightResult settleRobbery(Session& session, const BattleRecord& record) {
  const BattleLeader& other = record.right;
  FightResult result{
      .target = {
          .roleId = other.roleId, .name = other.name, .head = other.body, .level = other.level, .power = other.power}};
  afterFight(session).push_back(&afterwards);
  ChaosHero& hero = session.part<ChaosHero>();
  if (!hero.area) return result;
  session.kept<Chaos>().nextRobbery = session.realm.now() + PEACE;
  if (ChaosDweller* dweller = roomOf(session).find(other.roleId)) {
    dweller->busyUntil = 0;
    result.pk.targetStatus = dweller->guilt;
  }
  record.winner() == FIGHT_LEFT ? rob(session, other, result.pk) : beRobbed(session, other, result.pk);
  result.pk.status = hero.guilt(session.realm.now());
  return result;
}

// They are matched: the stronger one holds back.
bool fightPlayer(Session& session, ChaosDweller& dweller, bool attacks) {
  constexpr int A_FIGHT = 180;
  auto record = muster(session, FIGHT_TYPE_PK);
  if (!record) return false;
  Person person = *personOf(session.realm, dweller.id);
  person.combateForce = std::min(person.combateForce, record->left.power);
  musterPerson(*record, FIGHT_RIGHT, person);
  ChaosHero& hero = session.part<ChaosHero>();
  hero.attacks = attacks;
  dweller.busyUntil = session.realm.now() + A_FIGHT;
  return beginFight(session, std::move(*record), &settleRobbery);
}

void attack(Session& session, ChaosDweller& dweller) {
  const int64_t now = session.realm.now();
  const std::string name = personOf(session.realm, dweller.id)->roleName;
  if (dweller.busyUntil > now) return session.result(RESULT_CHAOS_BUSY, {name});
  if (dweller.safeUntil > now) return session.result(RESULT_CHAOS_SAFE, {name});
  if (!paysStamina(session)) return;
  session.part<ChaosHero>().give("pkprotect", 0);
  fightPlayer(session, dweller, true);
}

void meet(Session& session, int64_t id) {
  ChaosHero& hero = session.part<ChaosHero>();
  if (!hero.area || isFighting(session)) return;
  const int64_t now = session.realm.now();
  if (id == CHAOS_GATE) return leaveChaos(session);
  ChaosRoom& room = roomOf(session);
  if (ChaosDweller* dweller = room.find(id)) return attack(session, *dweller);
  const Robber* robber = findBy(robbersOf(session), &Robber::id, int(id));
  const bool there = id == CHAOS_BOSS   ? room.bossAt <= now
                     : id == CHAOS_HARD ? areaOf(session).Boss.size() > 1 && room.hardAt <= now
                                        : robber && robber->backAt <= now;
  there ? fightRobbers(session, id) : session.result(RESULT_CHAOS_GONE);
}

const MapLife AREAS[] = {{50014, &fill, &meet}, {50015, &fill, &meet}, {50016, &fill, &meet}, {50017, &fill, &meet},
                         {50018, &fill, &meet}, {50019, &fill, &meet}, {1, &fill, &meet},     {50091, &fill, &meet}};

// Now and then one of the others falls upon the hero; upon a guilty one sooner.
const Beat DANGER(+[](Session& session) {
  constexpr uint32_t SELDOM = 180;  // seconds, about
  const ChaosHero& hero = session.part<ChaosHero>();
  const int64_t now = session.realm.now();
  if (!hero.area || isFighting(session)) return;
  robbersOf(session);
  if (session.kept<Chaos>().nextRobbery > now || hero.has("pkprotect", now)) return;
  if (session.realm.random() % (hero.guilt(now) ? SELDOM / 3 : SELDOM)) return;
  auto& dwellers = roomOf(session).dwellers;
  if (dwellers.empty()) return;
  ChaosDweller& robber = dwellers[session.realm.random() % dwellers.size()];
  if (robber.busyUntil <= now && fightPlayer(session, robber, false))
    session.result(RESULT_CHAOS_ATTACKED, {personOf(session.realm, robber.id)->roleName});
});

// --- revenge

const Answer KILLERS(+[](Session& session, const C2G_ROBBER_KILLER_LIST&) {
  G2C_ROBBER_KILLER_LIST list;
  for (const ChaosHero::Killer& killer : session.part<ChaosHero>().killers)
    list.killers.push_back({killer.time, killer.id, personOf(session.realm, killer.id)->roleName});
  session.send(list);
});

const Answer POSITION(+[](Session& session, const C2G_ROBBER_KILL_POS& message) {
  for (const ChaosHero::Killer& killer : session.part<ChaosHero>().killers)
    if (killer.id == message.id) session.send(G2C_ROBBER_KILL_POS{killer.area, killer.room});
});

}  // namespace

void fightAlone(Session& session, int fights, FightResult::CommonList& list) {
  for (int i = 0; i < fights && spendStamina(session); ++i) winOver(session, CHAOS_ROBBER, list);
}

}  // namespace realm
