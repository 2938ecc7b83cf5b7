#pragma once

// The arena: 13001 to 13049, and 13101 to 13149 from the server.

#include "game/net/Campaign.h"
#include "rules/Arena.h"

struct ArenaPlayer {
  int64_t id = 0;  // 0: he is not here, and nobody can look at him
  std::string name;
  int32_t level = 1, rank = 0, wins = 0, force = 0, body = 0;
  std::vector<int32_t> queue;  // his pets by place
  FIELDS(id, name, level, rank, wins, force, body, queue)
};

EMPTY_MESSAGE(C2G_FIGHT_CHAMPION_INFO, 13001, OURS);

// Asks for other opponents.
EMPTY_MESSAGE(C2G_FIGHT_CHAMPION_REFRESH, 13002, ORDER | DOOR);

struct ArenaFights {
  int32_t times = 0, maxTimes = 0;  // left, and allowed
  int32_t time = 0;                 // seconds until the next one
  int32_t bought = 0;               // today, for diamonds
  FIELDS(times, maxTimes, time, bought)
};
struct G2C_FIGHT_CHAMPION_INFO {
  int32_t rank = 0;
  ArenaFights fights;
  std::vector<ArenaPlayer> enemyList;
  FIELDS(rank, fights, enemyList)
};
REGISTER_MESSAGE(G2C_FIGHT_CHAMPION_INFO, 13101);

struct G2C_FIGHT_CHAMPION_FIGHTS {
  ArenaFights fights;
  FIELDS(fights)
};
REGISTER_MESSAGE(G2C_FIGHT_CHAMPION_FIGHTS, 13102);

struct C2G_FIGHT_CHAMPION_BATTLE {
  int32_t rank = 0;
  std::string name;
  int64_t playerID = 0;
  FIELDS(rank, name, playerID)
};
REGISTER_MESSAGE(C2G_FIGHT_CHAMPION_BATTLE, 13003, ORDER | DOOR);

// Pays diamonds, so that the hero can fight again at once.
EMPTY_MESSAGE(C2G_FIGHT_CHAMPION_CLEAR, 13004, ORDER);

// Buys more fights than the day has, for diamonds.
struct C2G_FIGHT_CHAMPION_INCREASE {
  int32_t buyTime = 0;
  FIELDS(buyTime)
};
REGISTER_MESSAGE(C2G_FIGHT_CHAMPION_INCREASE, 13007, ORDER);

EMPTY_MESSAGE(C2G_FIGHT_CHAMPION_TOP_RANK, 13005);

struct G2C_FIGHT_CHAMPION_TOP_RANK {
  std::vector<ArenaPlayer> enemyList;
  FIELDS(enemyList)
};
REGISTER_MESSAGE(G2C_FIGHT_CHAMPION_TOP_RANK, 13103);

EMPTY_MESSAGE(C2G_FIGHT_CHAMPION_RECORD, 13006);

struct ArenaRecord {
  int32_t id = 0;       // its replay
  int64_t ownerID = 0;  // whose replay it is
  int32_t result = 0;   // 1: the hero won
  ArenaPlayer playerInfo, selfInfo;
  FIELDS(id, ownerID, result, playerInfo, selfInfo)
};
struct G2C_FIGHT_CHAMPION_RECORD {
  std::vector<ArenaRecord> records;
  FIELDS(records)
};
REGISTER_MESSAGE(G2C_FIGHT_CHAMPION_RECORD, 13104);
