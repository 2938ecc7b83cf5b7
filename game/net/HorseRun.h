#pragma once

// The mount race: 33301 to 33319, and 33351 to 33359 from the server.

#include "launch/framework/net/NetMessage.h"
#include "rules/HorseRun.h"

EMPTY_MESSAGE(C2G_RUNRUNRUN_STAGE, 33301);
EMPTY_MESSAGE(C2G_RUNRUNRUN_STAKE_INFO, 33302);
EMPTY_MESSAGE(C2G_RUNRUNRUN_CHECK_APPLY, 33303);
EMPTY_MESSAGE(C2G_RUNRUNRUN_APPLY, 33304, DOOR);
EMPTY_MESSAGE(C2G_RUNRUNRUN_CANCEL_APPLY, 33305, DOOR);
EMPTY_MESSAGE(C2G_RUNRUNRUN_PREPARA_MATCH, 33306, DOOR);
EMPTY_MESSAGE(C2G_RUNRUNRUN_MATCH_DATA, 33307);
EMPTY_MESSAGE(C2G_RUNRUNRUN_MATCH_RANK, 33308);
EMPTY_MESSAGE(C2G_RUNRUNRUN_MATCH_COUNT, 33309);
EMPTY_MESSAGE(C2G_RUNRUNRUN_MAP_INDEX, 33310);
EMPTY_MESSAGE(C2G_RUNRUNRUN_GET_RANK_REC, 33311);
EMPTY_MESSAGE(C2G_RUNRUNRUN_GET_SCORE, 33312);

struct C2G_RUNRUNRUN_SET_STACK {
  int64_t stakeId = 0;  // on whom the hero bets
  FIELDS(stakeId)
};
REGISTER_MESSAGE(C2G_RUNRUNRUN_SET_STACK, 33313, ORDER | DOOR);

struct C2G_RUNRUNRUN_PREPARE_INFO {
  std::vector<int32_t> skillList;
  FIELDS(skillList)
};
REGISTER_MESSAGE(C2G_RUNRUNRUN_PREPARE_INFO, 33314);

struct C2G_RUNRUNRUN_ENTER_MATCH {
  int32_t mountId = 0;
  std::vector<int32_t> skillList;
  FIELDS(mountId, skillList)
};
REGISTER_MESSAGE(C2G_RUNRUNRUN_ENTER_MATCH, 33315, DOOR);

struct C2G_RUNRUNRUN_USE_SKILL {
  int32_t idIndex = 0;  // the slot, from 1 on
  FIELDS(idIndex)
};
REGISTER_MESSAGE(C2G_RUNRUNRUN_USE_SKILL, 33316);

struct C2G_RUNRUNRUN_USE_ITEM {
  int32_t idIndex = 0;
  FIELDS(idIndex)
};
REGISTER_MESSAGE(C2G_RUNRUNRUN_USE_ITEM, 33317);

EMPTY_MESSAGE(C2G_RUNRUNRUN_LEAVE, 33318, ORDER | OURS);

struct HorseRacer {
  int64_t id = 0;
  std::string name;
  int32_t body = 0, level = 1, vipLevel = 0;
  FIELDS(id, name, body, level, vipLevel)
};
struct G2C_RUNRUNRUN_STATE {
  HorseState state;
  bool sign = false, inside = false;  // the hero takes part; he is on the track
  std::vector<HorseRacer> racers;
  std::string stakeMan;            // on whom he has bet; empty: on nobody
  std::vector<int32_t> skillList;  // that he takes along
  FIELDS(state, sign, inside, racers, stakeMan, skillList)
};
REGISTER_MESSAGE(G2C_RUNRUNRUN_STATE, 33351);

struct G2C_RUNRUNRUN_MATCH {
  HorseRace race;
  FIELDS(race)
};
REGISTER_MESSAGE(G2C_RUNRUNRUN_MATCH, 33352);

struct G2C_RUNRUNRUN_RANK {
  std::vector<HorseRacer> racers;  // of the last race, the winner first
  FIELDS(racers)
};
REGISTER_MESSAGE(G2C_RUNRUNRUN_RANK, 33353);

struct G2C_RUNRUNRUN_SCORE {
  int32_t score = 0;
  FIELDS(score)
};
REGISTER_MESSAGE(G2C_RUNRUNRUN_SCORE, 33354);

// The hero may get ready now.
EMPTY_MESSAGE(G2C_RUNRUNRUN_PREPARE, 33355);
