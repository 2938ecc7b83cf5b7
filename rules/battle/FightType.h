#pragma once

#include <cstdint>

// The kinds of battle. Each names the screens that end it.
enum opFightType : int {
  FIGHT_TYPE_NONE,
  FIGHT_TYPE_COMMON,  // a campaign stage
  FIGHT_TYPE_PK,
  FIGHT_TYPE_RELIC,
  FIGHT_TYPE_CHAMPION,  // the arena
  FIGHT_TYPE_WUDOU,
  FIGHT_TYPE_WUDOUTEAM,
  FIGHT_TYPE_LEAGUE,
  FIGHT_TYPE_DEADFIELD,
  FIGHT_TYPE_TASK,
  FIGHT_TYPE_DRAGONQUEST,
  FIGHT_TYPE_FOREST,
  FIGHT_TYPE_MINIRELICMINE,
  FIGHT_TYPE_DAILY,  // a floor of the sky tower
  FIGHT_TYPE_RECRUIT,
  FIGHT_TYPE_WORLDBOSS,
  FIGHT_TYPE_EVENT,
  FIGHT_TYPE_GLOBAL_LEGION,  // in the war of the legions of all servers
};

// How long a battle may last, in milliseconds of its clock. Then the side that has kept more of its health wins.
constexpr int32_t opFightLimitTime(opFightType type) { return type == FIGHT_TYPE_WORLDBOSS ? 60'000 : 120'000; }

enum fightSide : int { FIGHT_LEFT = 1, FIGHT_RIGHT };  // the player's side is the left one
constexpr fightSide otherSide(fightSide side) { return side == FIGHT_LEFT ? FIGHT_RIGHT : FIGHT_LEFT; }

enum objectType : int { OBJECT_TYPE_PET = 1, OBJECT_TYPE_MONSTER, OBJECT_TYPE_HERO };
