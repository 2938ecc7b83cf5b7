// The fog forest as the realm plays it: one walk a day goes on where it stopped.

#include "realm/fogForest/FogForest.h"

#include <algorithm>

#include "realm/deal/NpcShop.h"
#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/map/Map.h"
#include "realm/role/Functions.h"
#include "rules/FogForest.h"

namespace realm {
namespace {

constexpr int64_t BOSS = 1;
constexpr int DOOR_ART = 902, SKILLS = 3, POINTS_OF_A_BOSS = 5;

// The walk begins anew every day. What the hero has reached and not claimed is his.
Forest& forestOf(Session& session) {
  Forest& forest = session.part<Forest>();
  if (!session.realm.isNewDay(forest.day)) return forest;
  for (const ForestPrizeState& prize : forest.record.prizes)
    if (prize.state) session.part<Bag>().earn(FOREST_POINTS, forestLayer(prize.layer).points());
  forest = {.day = forest.day, .record = {.skill1 = SKILLS, .skill2 = SKILLS}};
  return forest;
}
const ForestConfig& layerOf(const Forest& forest) { return forestLayer(forest.record.layer); }

void tellPoints(Session& session) {
  session.send(G2C_FOG_FOREST_POINT{int32_t(session.part<Bag>().money(FOREST_POINTS))});
}
const RegisterPurse PURSE(opFogForestConfig::shop, {FOREST_POINTS, &tellPoints});

void earn(Session& session, int points) {
  session.part<Bag>().earn(FOREST_POINTS, points);
  tellPoints(session);
}

void tell(Session& session);
const Stay IN_FOREST{.left = &tell};

void tell(Session& session) {
  Forest& forest = forestOf(session);
  ForestRecord& record = forest.record;
  record.inside = isIn(session, IN_FOREST);
  record.powerMaxLayer = forest.best >= record.layer ? forest.best : 0;
  record.pets.clear();
  for (const WoundedPet& pet : forest.pets) record.pets.push_back(pet.told());
  session.send(G2C_FOG_FOREST{record});
}

// The next riddle and task, as far as the layer has none yet.
void prepare(Session& session) {
  Forest& forest = forestOf(session);
  ForestRecord& record = forest.record;
  if (!record.questionId) {
    const auto lot = size_t(forest.day * 7 + record.layer * 5 + ++forest.riddles);  // the same for whoever comes back
    record.questionId = forestQuestions()[lot % forestQuestions().size()].Id;
  }
  if (record.taskId) return;
  const auto open = std::ranges::find_if(forestTasks(), [&](const ForestTaskConfig& task) {
    return task.layer > record.layer && !contains(forest.tasks, task.Id);
  });
  if (open == forestTasks().end()) return;
  record.taskId = open->Id;
  record.wrongTimes = 0;
}

// A door is an answer to its riddle alone: a second tap at it must not answer the next one.
int64_t doorId(const ForestRecord& record, int door) { return record.questionId * 10 + door; }

void fill(Session& session, std::vector<MapPerson>& there) {
  const Forest& forest = forestOf(session);
  if (!forest.record.finish) {
    const int boss = layerOf(forest).monster[1];
    there.push_back({.id = BOSS,
                     .name = battleTables().kinds.at(boss).Name,
                     .art = boss,
                     .x = 640,
                     .y = 880,
                     .waits = true,
                     .percent = 120});  // the door behind him has its number above his name
  }
  for (int door = 1; door <= opFogForestConfig::doors; ++door)
    there.push_back({.id = doorId(forest.record, door),
                     .name = std::to_string(door),
                     .art = DOOR_ART,
                     .x = 120 + 260 * door,
                     .y = door == 2 ? 810 : 870,
                     .waits = true});
}

// Through the right door the way leads on, through another one back to the layer before.
void go(Session& session, int door) {
  Forest& forest = forestOf(session);
  ForestRecord& record = forest.record;
  if (!record.finish) return session.result(RESULT_FOREST_BOSS);
  const ForestQuestionLibConfig* riddle = findBy(forestQuestions(), &ForestQuestionLibConfig::Id, record.questionId);
  const bool right = riddle && riddle->door == door;
  record.questionId = 0;
  record.doorList.clear();
  if (right && record.layer == opFogForestConfig::maxLayer) {
    session.result(RESULT_FOREST_END);
    record.finish = 1;
    prepare(session);
    sendPeople(session);
    return tell(session);
  }
  record.wrongTimes += !right;
  record.layer = std::max(1, record.layer + (right ? 1 : -1));
  record.finish = record.layer <= forest.best && !right;
  const ForestConfig& layer = layerOf(forest);
  if (right && layer.points() && !findBy(record.prizes, &ForestPrizeState::layer, layer.layer))
    record.prizes.push_back({layer.layer, 1});
  const ForestTaskConfig* task = findBy(forestTasks(), &ForestTaskConfig::Id, record.taskId);
  if (task && record.layer >= task->layer) {
    if (!record.wrongTimes) {
      earn(session, task->point);
      session.send(G2C_FOG_FOREST_ZERO_ERROR{task->layer, task->point});
    }
    forest.tasks.push_back(task->Id);
    record.taskId = 0;
  }
  prepare(session);
  if (!right) session.result(RESULT_FOREST_WRONG);
  G2C_FOG_FOREST_JUMP jump{.layer = record.layer};
  fill(session, jump.people);
  session.send(jump);
  tell(session);  // a riddle shows only when he is there
}

const MapLife LIFE(opFogForestConfig::map, &fill, [](Session& session, int64_t id) {
  if (id == BOSS && !forestOf(session).record.finish) return session.send(G2C_FOG_FOREST_BOSS{});
  for (int door = 1; door <= opFogForestConfig::doors; ++door)
    if (id == doorId(forestOf(session).record, door)) return go(session, door);
});

const Answer ENTER(+[](Session& session, const C2G_FOG_FOREST_ENTER& message) {
  if (!message.enter) return leaveStay(session, IN_FOREST);
  if (!mayUse(session, "FIELD_FUNC_FOREST")) return;
  prepare(session);
  if (!enterStay(session, IN_FOREST, opFogForestConfig::map)) return;
  lendLineup(session, BattleQueueType::DailyOne);
  if (!forestOf(session).pets.empty()) borrowLineup(session, BattleQueueType::DailyOne);
  tell(session);
  tellPoints(session);
});

// Whoever was cut off stands in the town, and goes on from there.
const Welcome GREET(+[](Session& session) {
  tell(session);
  tellPoints(session);
});

// Midnight brings whoever is inside back to the first layer.
struct Told {
  explicit Told(Session& session) : day(session.realm.today()) {}
  int64_t day;
};
const Beat NEW_DAY(+[](Session& session) {
  if (!session.realm.isNewDay(session.kept<Told>().day)) return;
  const bool inside = isIn(session, IN_FOREST);
  if (inside) prepare(session);
  tell(session);
  tellPoints(session);
  if (!inside || isFighting(session)) return;
  session.result(RESULT_FOREST_NEW_DAY);
  enterMap(session, opFogForestConfig::map);
});

// A boss pays once a day, also when the hero has to come by again. The walk on which he met it may have ended with the
// day: then nothing but the prize is left of it.
FightResult settleForestFight(Session& session, const BattleRecord& record, Forest then) {
  Forest& forest = session.realm.isToday(then.day) ? forestOf(session) : then;
  FightResult result;
  afterFight(session).push_back([](Session& s) {
    tell(s);
    sendPeople(s);
  });
  if (forest.record.layer != then.record.layer) return result;
  noteWounds(forest.pets, record);
  if (isIn(session, IN_FOREST))
    borrowLineup(session, BattleQueueType::DailyOne);  // whoever stands in for the wounded leaves again with him
  if (record.winner() != FIGHT_LEFT) return result;
  const ForestConfig& layer = layerOf(forest);
  result.commonList.star = starsOf(record);
  forest.record.finish = 1;
  if (layer.layer <= forest.best) return result;
  forest.best = layer.layer;
  result.commonList.funds = layer.level * 20;
  session.part<Bag>().earn(COINS, result.commonList.funds);
  const int points = POINTS_OF_A_BOSS + layer.layer;
  earn(session, points);
  resultAfterFight(session, RESULT_FOREST_POINTS, {std::to_string(points)});
  return result;
}

// The pets that the screen before the fight names do well there, indeed.
void favour(BattleRecord& record, const ForestConfig& layer) {
  constexpr int MORE = 20;  // percent
  for (BattleFighter& fighter : record.fighters)
    if (fighter.side == FIGHT_LEFT && contains(layer.suggestPet, fighter.entry))
      fighter.attack += fighter.attack * MORE / 100;
}

const Answer FIGHT(+[](Session& session, const C2G_FOG_FOREST_FIGHT&) {
  Forest& forest = forestOf(session);
  if (!isIn(session, IN_FOREST) || forest.record.finish) return;
  const ForestConfig& layer = layerOf(forest);
  BattleRecord record = musterHero(session, FIGHT_TYPE_FOREST, BattleQueueType::DailyOne);
  bringWounds(record, forest.pets);
  if (!hasPets(record)) return session.result(RESULT_NO_LINEUP);
  const int power = forest.best >= layer.layer ? 0 : layer.needPower;
  if (session.part<Bag>().money(STAMINA) < power) return;
  favour(record, layer);
  musterMonsters(record, layer);
  if (!beginFight(session, std::move(record), noting(&settleForestFight, forest))) return;
  payStamina(session, power);
});

const Answer SKILL(+[](Session& session, const C2G_FOG_FOREST_USE_SKILL& message) {
  Forest& forest = forestOf(session);
  ForestRecord& record = forest.record;
  int32_t& left = message.skillIndex == guideDoor ? record.skill1 : record.skill2;
  if (!isIn(session, IN_FOREST) || !record.finish || left <= 0) return;
  if (message.skillIndex == guideDoor) {
    const ForestQuestionLibConfig* riddle = findBy(forestQuestions(), &ForestQuestionLibConfig::Id, record.questionId);
    if (!riddle || !record.doorList.empty()) return;
    record.doorList = {riddle->door};
  } else if (message.skillIndex == godBless) {
    const auto isHurt = [](const WoundedPet& pet) { return pet.wounds > 0; };  // not all that have fought are
    if (std::ranges::none_of(forest.pets, isHurt)) return session.result(RESULT_FOREST_HEALTHY);
    forest.pets.clear();
    session.result(RESULT_FOREST_BLESSED);
  } else {
    return;
  }
  --left;
  tell(session);
});

const Answer PRIZE(+[](Session& session, const C2G_FOG_FOREST_GET_PRIZE& message) {
  ForestPrizeState* prize = findBy(forestOf(session).record.prizes, &ForestPrizeState::layer, message.layer);
  if (!prize || !prize->state) return;
  prize->state = 0;
  const int points = forestLayer(message.layer).points();
  earn(session, points);
  session.result(RESULT_FOREST_POINTS, {std::to_string(points)});
  tell(session);
});

const Asked<C2G_FOG_FOREST_POINT> POINTS(&tellPoints);

}  // namespace
}  // namespace realm
