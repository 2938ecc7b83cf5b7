#pragma once

// The siege of the champions: one server holds a castle, and those of all others storm its walls. The inner wall has
// one row of segments, the outer one two.

#include <cstdint>
#include <vector>

#include "launch/framework/Fields.h"

enum SiegeStage : int { STAGE_GAME = 1, STAGE_END, STAGE_PREPARE };
enum SiegeSide : int { SIDE_DEFENCE = 1, SIDE_ATTACK };

struct WorldChampionRules {
  static constexpr int startMinute = 20 * 60;                  // each day
  static constexpr int64_t prepares = 3600, lasts = 2 * 3600;  // in seconds, as all that follow
  static constexpr int64_t hitEvery = 10;                      // a wall
  static constexpr int64_t marchOuter = 40, marchInner = 60;
  static constexpr int rows = 3, columns = 8;
  static constexpr int holders = 3;  // queues on a segment
  static constexpr int outerHealth = 500, innerHealth = 600, hit = 10;
  static constexpr int breaches = 5;  // segments of the outer wall in ruins, and the way to the inner one is free
  static constexpr int falls = 4;     // of the inner wall, and the castle is taken
  // What a hero wins for his server.
  static constexpr int fightWon = 20, wallHit = 1, wallRuined = 30, stoodGuard = 5;
};

struct SiegeWall {
  int32_t x = 1, y = 1;  // 1: the inner wall
  int32_t hp = 0, maxHp = 0;
  SiegeSide side = SIDE_DEFENCE;
  int32_t attackCount = 0, defenseCount = 0;  // queues on their way there, and on it
  FIELDS(x, y, hp, maxHp, side, attackCount, defenseCount)
  bool operator==(const SiegeWall&) const = default;

  bool isInner() const { return y == 1; }
  int number() const { return isInner() ? x : (y - 2) * WorldChampionRules::columns + x; }  // within its wall
};

// All segments of the castle in a row, from 1 on.
constexpr int placeOf(const SiegeWall& wall) { return (wall.y - 1) * WorldChampionRules::columns + wall.x; }
constexpr SiegeWall wallAt(int place) {
  constexpr int COLUMNS = WorldChampionRules::columns;
  return {.x = (place - 1) % COLUMNS + 1, .y = (place - 1) / COLUMNS + 1};
}

// Whether the outer wall still keeps everybody away from the inner one.
template <class Wall>
bool isCanAttackInWall(const std::vector<Wall>& walls) {
  int ruins = 0;
  for (const Wall& wall : walls) ruins += !wall.isInner() && wall.hp == 0;
  return ruins >= WorldChampionRules::breaches;
}
