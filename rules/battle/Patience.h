#pragma once

#include "engine/core/Find.h"
#include "rules/battle/FightType.h"

// What the hero fights for alone waits for him, however long he takes over it.
inline bool waitsForHero(opFightType type) {
  constexpr opFightType PATIENT[] = {FIGHT_TYPE_COMMON, FIGHT_TYPE_DEADFIELD, FIGHT_TYPE_TASK,   FIGHT_TYPE_DRAGONQUEST,
                                     FIGHT_TYPE_FOREST, FIGHT_TYPE_DAILY,     FIGHT_TYPE_RECRUIT};
  return engine::contains(PATIENT, type);
}
