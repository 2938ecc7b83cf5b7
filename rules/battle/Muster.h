#pragma once

#include "rules/battle/Record.h"
#include "rules/battle/Tables.h"

// What gear adds to a fighter, in the order of the attributes: attack, defence, health, speed, luck.
struct GearValues {
  int32_t attack = 0, defence = 0, health = 0, speed = 0, luck = 0;
  void add(int attribute, int value);
};

// A pet or monster of that strength; nothing for an unknown entry.
std::optional<BattleFighter> fighterOf(const BattleTables& tables, int entry, int level, int force,
                                       const GearValues& gear = {});

// The strength of a fighter as a player reads it: `force`, which made the bare one, and what gear and the like add.
int strengthOf(int force, const BattleFighter& bare, const BattleFighter& full);

// Puts a fighter into a record: at place 1 to 6, on the wings' place, or among the reserves (0).
void place(BattleRecord& record, fightSide side, int pos, BattleFighter fighter);

// The hero himself, who flies behind his pets and whom nobody can strike.
BattleFighter wingedHero(int64_t roleId, int model, int level);

// What a hero's wings can do at that level.
std::vector<int32_t> spiritsAt(const BattleTables& tables, int level);
