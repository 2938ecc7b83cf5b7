// The battles of the instances. In the dead field a leader stands alone and keeps his wounds, and so do the pets.

#include <algorithm>

#include "realm/fight/Fight.h"
#include "realm/instances/Instances.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/team/Team.h"
#include "rules/battle/Muster.h"

namespace realm {
namespace {

constexpr int MIDDLE = 2, COINS_PER_LEVEL = 30;

const LayerConfig& layerOf(const InstanceRun& run) { return *::layerOf(run.instance, run.layer); }

BattleFighter leaderOf(const InstanceRun& run) {
  constexpr int STRONG = 2, TOUGH = 3;
  const LayerConfig& layer = layerOf(run);
  const bool alone = run.instance == Instance::DeadField;
  const int force = alone ? layer.force * STRONG : layer.force * (10 + run.wave) / 10;
  BattleFighter leader = fighterOf(battleTables(), layer.monsters.at(size_t(run.wave)), layer.level, force).value();
  if (alone) leader.health *= TOUGH;
  return leader;
}

void musterWave(BattleRecord& record, const InstanceRun& run) {
  const LayerConfig& layer = layerOf(run);
  // On the ground of a stage of the campaign: in the mire, before the temple, or at the castle.
  record.stage = run.instance == Instance::DeadField ? 1025 : run.instance == Instance::RuinZone ? 1040 : 1075;
  BattleFighter leader = leaderOf(run);
  leader.wounds = run.wounds;
  record.right.name = battleTables().kinds.at(leader.entry).Name;
  record.right.level = layer.level;
  record.right.power = layer.force * int(1 + layer.guards.size());
  place(record, FIGHT_RIGHT, MIDDLE, leader);
  constexpr int AROUND[] = {5, 1, 3, 4, 6};
  for (size_t i = 0; i < std::min(layer.guards.size(), std::size(AROUND)); ++i)
    if (const auto guard = fighterOf(battleTables(), layer.guards[i], layer.level, layer.force * 4 / 5))
      place(record, FIGHT_RIGHT, AROUND[i], *guard);
}

void bless(BattleRecord& record, const InstanceRun& run) {
  for (BattleFighter& fighter : record.fighters) {
    if (fighter.side != FIGHT_LEFT) continue;
    if (contains(run.blessings, SKILL_LIGHT)) fighter.health += fighter.health * 3 / 10;
    if (contains(run.blessings, SKILL_MORALE)) fighter.attack += fighter.attack / 2;
  }
}

// Monday begins a new run; what the hero wins then in the old one is still his. Whether he `beganAlone` is known from
// the beginning, for his mates may have gone before he has won.
FightResult settleInstanceFight(Session& session, const BattleRecord& record, InstanceRun then, bool beganAlone) {
  FightResult result;
  const Instance instance = then.instance;
  InstanceRun& now = runOf(session, instance);
  const bool isOver = now.week != then.week;
  InstanceRun& run = isOver ? then : now;
  if (!isOver && std::exchange(run.battle, 0) != record.seed) return result;  // the wave has passed in another way
  const bool lasts = instance == Instance::DeadField;
  const int level = layerOf(run).level;
  if (lasts) {
    noteWounds(run.pets, record);
    if (insideOf(session) == instance)
      borrowLineup(session, lineupFor(instance));  // whoever stands in for the wounded leaves again with him
    for (const BattleFighter& fighter : record.fighters)
      if (fighter.side == FIGHT_RIGHT) run.wounds = leaderHealth(run) - healthAfter(record, fighter.combatId).first;
  }
  run.blessings.clear();
  const bool won = lasts ? run.wounds >= leaderHealth(run) : record.winner() == FIGHT_LEFT;
  if (won) {
    result.commonList.funds = COINS_PER_LEVEL * level;
    session.part<Bag>().earn(COINS, result.commonList.funds);
  }
  const auto passed = won ? passWave(session, run, beganAlone) : std::nullopt;
  now.best = std::max(now.best, run.best);
  afterFight(session).push_back([passed, won, instance](Session& s) {
    if (!won && instance == Instance::DeadField) s.result(RESULT_INSTANCE_LOST);
    tellField(s, instance);
    if (passed) tellPassed(s, *passed);
  });
  return result;
}

}  // namespace

int leaderHealth(const InstanceRun& run) { return leaderOf(run).health; }

void fightWave(Session& session, Instance instance) {
  InstanceRun& run = runOf(session, instance);
  const bool alone = instance == Instance::DeadField;
  if (insideOf(session) != instance || run.isCleared()) return;
  BattleRecord record = alone ? musterHero(session, FIGHT_TYPE_DEADFIELD, lineupFor(instance))
                              : musterTeam(session, FIGHT_TYPE_TASK, lineupFor(instance));
  if (alone) bringWounds(record, run.pets);
  if (!hasPets(record)) return session.result(RESULT_NO_LINEUP);
  bless(record, run);
  musterWave(record, run);
  const uint32_t seed = record.seed;
  if (beginFight(session, std::move(record), noting(&settleInstanceFight, run, comradesOf(session).empty())))
    run.battle = seed;
}

}  // namespace realm
