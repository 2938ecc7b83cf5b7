#pragma once

// The queues of the nation war, its battles and the siege of the champions. Numbers: 27101 to 27149, and 27151 to 27199
// from the server.

#include "game/net/LegionWar.h"
#include "rules/NationWar.h"
#include "rules/WorldChampion.h"

// --- a queue that is being formed

EMPTY_MESSAGE(C2G_GUOZHAN_PETS_OUT, 27121, OURS);
struct G2C_GUOZHAN_PETS_OUT {
  std::vector<int32_t> pets;  // that march or stand somewhere already
  FIELDS(pets)
};
REGISTER_MESSAGE(G2C_GUOZHAN_PETS_OUT, 27171);

struct C2G_GUOZHAN_FIGHT_QUEUE {  // what it would be worth
  WarOrder order;
  FIELDS(order)
};
REGISTER_MESSAGE(C2G_GUOZHAN_FIGHT_QUEUE, 27122, OURS);
struct G2C_GUOZHAN_FIGHT_QUEUE {
  WarQueue queue;
  FIELDS(queue)
};
REGISTER_MESSAGE(G2C_GUOZHAN_FIGHT_QUEUE, 27172);

// --- the hero's battles on the map

enum WarResult : int { ATTACK_FAILED = 1, ATTACK_WON };
struct WarMember {
  int64_t id = 0;
  std::string name;
  int32_t level = 1, body = 0;
  FIELDS(id, name, level, body)
};
struct WarBattle {
  int64_t videoId = 0;  // when it was, and what its report is found by
  WarResult result = ATTACK_FAILED;
  WarPoint aimPoint = NO_POINT;
  std::vector<WarMember> attackList, defenseList;  // their leaders first; nobody may have defended
  int64_t roleId = 0;                              // who keeps it
  FIELDS(videoId, result, aimPoint, attackList, defenseList, roleId)
};
struct G2C_GUOZHAN_RECORDS {
  std::vector<WarBattle> battles;
  FIELDS(battles)
};
REGISTER_MESSAGE(G2C_GUOZHAN_RECORDS, 27173);

struct C2G_GUOZHAN_RECORD_INFO {
  int64_t videoId = 0, roleId = 0;
  FIELDS(videoId, roleId)
};
REGISTER_MESSAGE(C2G_GUOZHAN_RECORD_INFO, 27124, OURS);
struct WarReport {
  int64_t videoId = 0;
  std::vector<WarRound> fightList;
  int32_t totalResoures = 0, getResoures = 0;  // what lay there, and what the winner took
  FIELDS(videoId, fightList, totalResoures, getResoures)
};
struct G2C_GUOZHAN_RECORD_INFO {
  WarReport report;
  FIELDS(report)
};
REGISTER_MESSAGE(G2C_GUOZHAN_RECORD_INFO, 27174);

// --- the siege of the champions

EMPTY_MESSAGE(C2G_GUOZHANCST_ENTER_MSG, 27101);
struct G2C_GUOZHANCST_ENTER_MSG {
  SiegeStage stage = STAGE_END;
  int32_t myServerId = 0, defenseId = 0;
  std::string defender;  // the server that holds the castle
  int64_t activityEndTime = 0;
  FIELDS(stage, myServerId, defenseId, defender, activityEndTime)

  SiegeSide getMySide() const { return myServerId == defenseId ? SIDE_DEFENCE : SIDE_ATTACK; }
};
REGISTER_MESSAGE(G2C_GUOZHANCST_ENTER_MSG, 27151);
EMPTY_MESSAGE(C2G_GUOZHANCST_LEAVE_MSG, 27102, OURS);

// After this question the server tells by itself what changes, until the hero leaves.
EMPTY_MESSAGE(C2G_GUOZHANCST_WALL_INFO, 27103);
struct G2C_GUOZHANCST_WALL_INFO {
  std::vector<SiegeWall> walls;
  FIELDS(walls)
};
REGISTER_MESSAGE(G2C_GUOZHANCST_WALL_INFO, 27153);

struct C2G_GUOZHANCST_WALL_DETAIL {
  int32_t x = 1, y = 1;
  FIELDS(x, y)
};
REGISTER_MESSAGE(C2G_GUOZHANCST_WALL_DETAIL, 27104);
struct G2C_GUOZHANCST_WALL_DETAIL {
  SiegeWall wall;
  std::vector<WarQueue> defenseList;  // who hold it
  int64_t attackTime = 0;             // when it was hit last
  FIELDS(wall, defenseList, attackTime)
};
REGISTER_MESSAGE(G2C_GUOZHANCST_WALL_DETAIL, 27154);

struct C2G_GUOZHANCST_SET_ATTACK : WarOrder {  // to a segment that the other side holds
  int32_t x = 1, y = 1;
  FIELDS(x, y, fightQueue, crops, soldierCount, equipIndex, equipCount)
};
REGISTER_MESSAGE(C2G_GUOZHANCST_SET_ATTACK, 27105, ORDER);
struct C2G_GUOZHANCST_SET_DEFENCE : WarOrder {  // to one of the own side
  int32_t x = 1, y = 1;
  FIELDS(x, y, fightQueue, crops, soldierCount, equipIndex, equipCount)
};
REGISTER_MESSAGE(C2G_GUOZHANCST_SET_DEFENCE, 27106, ORDER);
struct C2G_GUOZHANCST_ATTACK_WALL {
  int32_t x = 1, y = 1;
  FIELDS(x, y)
};
REGISTER_MESSAGE(C2G_GUOZHANCST_ATTACK_WALL, 27107);

EMPTY_MESSAGE(C2G_GUOZHANCST_SINGLE_SCORE, 27108);
struct G2C_GUOZHANCST_SINGLE_SCORE {
  std::vector<WarScore> scores;  // the best first
  FIELDS(scores)
};
REGISTER_MESSAGE(G2C_GUOZHANCST_SINGLE_SCORE, 27158);

EMPTY_MESSAGE(C2G_GUOZHANCST_ALL_SCORE, 27109);
struct SiegeServerScore {
  int32_t serverId = 0;
  std::string name;
  int32_t score = 0;
  FIELDS(serverId, name, score)
};
struct G2C_GUOZHANCST_ALL_SCORE {
  std::vector<SiegeServerScore> scores;  // the best first
  FIELDS(scores)
};
REGISTER_MESSAGE(G2C_GUOZHANCST_ALL_SCORE, 27159);

EMPTY_MESSAGE(C2G_GUOZHANCST_PLAYER_ARMY, 27110);
enum SiegeMarch : int { MARCH_TYPE_ATTACK = 1, MARCH_TYPE_DEFENCE };
struct SiegeQueue {  // of the hero
  SiegeWall wall;
  SiegeMarch moveType = MARCH_TYPE_ATTACK;  // while it is on its way
  std::vector<int32_t> helpList;            // pets by place
  FIELDS(wall, moveType, helpList)
};
struct G2C_GUOZHANCST_PLAYER_ARMY {
  std::vector<SiegeQueue> marches, garrisons;
  FIELDS(marches, garrisons)
};
REGISTER_MESSAGE(G2C_GUOZHANCST_PLAYER_ARMY, 27160);

EMPTY_MESSAGE(C2G_GUOZHANCST_PLAYER_RECORD, 27111);
struct SiegeNews {  // the words by which a SiegeRecord names what has happened
  static constexpr const char *defence = "defence", *back = "back", *defwin = "defwin", *deflost = "deflost",
                              *atkwin = "atkwin", *atklost = "atklost";
};
struct SiegeRecord {  // what became of one of the hero's queues
  std::string code = SiegeNews::defence;
  int32_t x = 1, y = 1, score = 0;
  std::vector<int32_t> helpList;
  FIELDS(code, x, y, score, helpList)
};
struct G2C_GUOZHANCST_PLAYER_RECORD {
  std::vector<SiegeRecord> records;  // the newest first
  FIELDS(records)
};
REGISTER_MESSAGE(G2C_GUOZHANCST_PLAYER_RECORD, 27161);
