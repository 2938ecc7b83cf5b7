#pragma once

// The fog forest: 20521 to 20529, and 20621 to 20629 from the server.

#include "game/net/Map.h"
#include "game/net/PetHealth.h"

struct C2G_FOG_FOREST_ENTER {  // or leave
  bool enter = true;
  FIELDS(enter)
  bool isDoor() const { return enter; }
};
REGISTER_MESSAGE(C2G_FOG_FOREST_ENTER, 20521, OURS);

EMPTY_MESSAGE(C2G_FOG_FOREST_FIGHT, 20522, ORDER | DOOR);

struct C2G_FOG_FOREST_USE_SKILL {
  int32_t skillIndex = 0;
  FIELDS(skillIndex)
};
REGISTER_MESSAGE(C2G_FOG_FOREST_USE_SKILL, 20523, ORDER);

struct C2G_FOG_FOREST_GET_PRIZE {
  int32_t layer = 0;
  FIELDS(layer)
};
REGISTER_MESSAGE(C2G_FOG_FOREST_GET_PRIZE, 20524, ORDER);

EMPTY_MESSAGE(C2G_FOG_FOREST_POINT, 20525);

struct ForestPrizeState {
  int32_t layer = 0, state = 0;  // 1: it can be claimed, 0: it is claimed
  FIELDS(layer, state)
};

// How the hero stands in the maze.
struct ForestRecord {
  bool inside = false;
  int32_t layer = 1, finish = 0;  // finish: the layer's boss is beaten
  int32_t questionId = 0, taskId = 0, wrongTimes = 0;
  int32_t skill1 = 0, skill2 = 0;  // uses that are left
  int32_t powerMaxLayer = 0;       // 0: the fight costs stamina
  std::vector<int32_t> doorList;   // the doors that are marked on this layer
  std::vector<ForestPrizeState> prizes;
  std::vector<PetHealth> pets;  // those that have been hurt
  FIELDS(inside, layer, finish, questionId, taskId, wrongTimes, skill1, skill2, powerMaxLayer, doorList, prizes, pets)
};
struct G2C_FOG_FOREST {
  ForestRecord record;
  FIELDS(record)
};
REGISTER_MESSAGE(G2C_FOG_FOREST, 20621);

struct G2C_FOG_FOREST_POINT {
  int32_t point = 0;
  FIELDS(point)
};
REGISTER_MESSAGE(G2C_FOG_FOREST_POINT, 20622);

EMPTY_MESSAGE(G2C_FOG_FOREST_BOSS, 20623);  // the hero stands before him

// The hero has gone through a door, and finds those people behind it.
struct G2C_FOG_FOREST_JUMP {
  int32_t layer = 0;
  std::vector<MapPerson> people;
  FIELDS(layer, people)
};
REGISTER_MESSAGE(G2C_FOG_FOREST_JUMP, 20624);

struct G2C_FOG_FOREST_ZERO_ERROR {  // a task is fulfilled
  int32_t layer = 0, point = 0;
  FIELDS(layer, point)
};
REGISTER_MESSAGE(G2C_FOG_FOREST_ZERO_ERROR, 20625);
