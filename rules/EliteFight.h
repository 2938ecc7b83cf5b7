#pragma once

// The elite fight of the legions: five of one against five of another, each in three battles. There is one at home and
// one with the legions of all servers.

#include <string>
#include <vector>

#include "launch/framework/Fields.h"
#include "rules/Tables.h"

enum EliteStage : int {
  STAGE_NONE,
  STAGE_APPLY,
  STAGE_ONE,
  STAGE_TWO,
  STAGE_THREE,
  STAGE_FOUR
};  // the last is the final
enum EliteStep : int {
  NO_STEP,
  FIRST_BATTLE_PREPARE,
  FIRST_BATTLE,
  SECOND_BATTLE_PREPARE,
  SECOND_BATTLE,
  THIRD_BATTLE_PREPARE,
  THIRD_BATTLE,
};
constexpr bool isBattle(EliteStep step) {
  return step == FIRST_BATTLE || step == SECOND_BATTLE || step == THIRD_BATTLE;
}

struct opFacitonEliteWar {
  static constexpr const char *calendar = "JUNTUANETHEBEST", *globalCalendar = "FACELITESERVER";  // their rows there
  static constexpr int fighters = 5, pets = 18, battles = 3, stages = 4, buffs = 3, legions = 16;
  static constexpr int64_t prepare = 90, battle = 160, round = prepare + battle;  // seconds
  static constexpr int64_t results = 15;  // so long everybody sees how a round ended, before the next one
  static constexpr int64_t lasts = stages * battles * round + results,
                           rest = 9000;                                   // rest: since its start; then all may apply
  static constexpr int scoutNeedMoney = 3000;                             // coins for each pet that is spied out
  static constexpr int pointsWon = 15, pointsLost = 5, pointsRound = 40;  // of a battle; for a round that was won
  static constexpr int scouts = 6;                                        // across servers, where they are free
};
inline constexpr int LEFIONFIGHTERS_SHOP = 22;  // what elite points buy

struct EliteState {
  EliteStage stage = STAGE_NONE;
  EliteStep step = NO_STEP;
  int64_t end = 0;  // of the step, or of the stage that has none
  FIELDS(stage, step, end)
  bool operator==(const EliteState&) const = default;

  static constexpr EliteState at(int64_t start, int64_t now) {  // of the fight that begins then, or has begun
    using op = opFacitonEliteWar;
    const int64_t since = now - start;
    if (since < 0) return {STAGE_APPLY, NO_STEP, start};
    if (since >= op::lasts) return {STAGE_NONE, NO_STEP, start + op::rest};
    const int64_t round = since / op::round, begun = start + round * op::round;
    if (round && round % op::battles == 0 && now < begun + op::results)
      return {EliteStage(STAGE_ONE + round / op::battles - 1), NO_STEP, begun + op::results};
    const bool prepares = now < begun + op::prepare;
    return {EliteStage(STAGE_ONE + round / op::battles),
            EliteStep(FIRST_BATTLE_PREPARE + 2 * (round % op::battles) + !prepares),
            begun + (prepares ? op::prepare : op::round)};
  }
};

// Cheers of others give a fighter his buffs.
constexpr int eliteBuffs(bool global, int cheers) {
  const int allowed = global ? cheers / 10 : cheers;
  return allowed < opFacitonEliteWar::buffs ? allowed : opFacitonEliteWar::buffs;
}

struct LegionBestConfig {
  int index = 0, attack = 0, defence = 0, health = 0;  // percent
  std::string text;
  FIELDS(index, attack, defence, health, text)
};
inline const std::vector<LegionBestConfig>& eliteBuffRows() {
  return tableRows<LegionBestConfig>("EliteFight/LegionBestConfig.csv");
}
