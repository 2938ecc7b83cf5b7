#pragma once

// The stages that the hero has passed, and the lineups that every battle mode keeps.
// Numbers: 4001 to 4009 and 6001 to 6099, the server's 4101 to 4109 and 6101 to 6199.

#include "launch/framework/net/NetMessage.h"
#include "rules/BattleQueueType.h"
#include "rules/Prize.h"

inline constexpr size_t PET_COUNT = 6, PET_COUNT_EX = 2;  // places of a lineup, and its reserves

// A lineup: pet entries by place, 0 for an empty one.
struct C2G_CAMPAIGN_ARRAY {
  BattleQueueType queueType = BattleQueueType::Campaign;
  std::vector<int32_t> pets;
  FIELDS(queueType, pets)
};
REGISTER_MESSAGE(C2G_CAMPAIGN_ARRAY, 4001, OURS);

struct C2G_FIGHT_GET_BATTLE_QUEUE {  // asks for a lineup
  BattleQueueType queueType = BattleQueueType::Campaign;
  FIELDS(queueType)
};
REGISTER_MESSAGE(C2G_FIGHT_GET_BATTLE_QUEUE, 4004);

struct C2G_CAMPAIGN_ALTEMATE {
  BattleQueueType queueType = BattleQueueType::Campaign;
  FIELDS(queueType)
};
REGISTER_MESSAGE(C2G_CAMPAIGN_ALTEMATE, 4002, OURS);

struct C2G_CAMPAIGN_SET_ALTEMATE {
  BattleQueueType queueType = BattleQueueType::Campaign;
  std::vector<int32_t> pets;
  FIELDS(queueType, pets)
};
REGISTER_MESSAGE(C2G_CAMPAIGN_SET_ALTEMATE, 4003, OURS);

struct G2C_CAMPAIGN_ARRAY {
  BattleQueueType queueType = BattleQueueType::Campaign;
  std::vector<int32_t> pets;
  FIELDS(queueType, pets)
};
REGISTER_MESSAGE(G2C_CAMPAIGN_ARRAY, 4102);

struct G2C_CAMPAIGN_ALTEMATE {
  BattleQueueType queueType = BattleQueueType::Campaign;
  std::vector<int32_t> pets;
  FIELDS(queueType, pets)
};
REGISTER_MESSAGE(G2C_CAMPAIGN_ALTEMATE, 4103);

struct G2C_CAMPAIGN_PASSED {
  std::vector<int32_t> stages, stars;  // the stars in the same order; one where none are named
  FIELDS(stages, stars)
};
REGISTER_MESSAGE(G2C_CAMPAIGN_PASSED, 6101);

struct C2G_FIGHT_ENTER_CAMPAIGN {
  int32_t index = 0;  // the stage
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_FIGHT_ENTER_CAMPAIGN, 6001, ORDER | DOOR);

// Sweeps a stage so many times.
struct C2G_CHAMPION_WEAP {
  int32_t campaignId = 0, weapCount = 1;
  FIELDS(campaignId, weapCount)
};
REGISTER_MESSAGE(C2G_CHAMPION_WEAP, 6002, ORDER);

// Asks for the first stage that nobody on the server has passed.
EMPTY_MESSAGE(C2G_EXCITE_NOT_SERVER_FIRST_CAMP, 6003);

// Who passed stages before everybody else.
struct StageFirst {
  int32_t campaignId = 0;
  std::string name;
  int32_t videoId = 0;
  int64_t roleId = 0;
  FIELDS(campaignId, name, videoId, roleId)
};
struct G2C_CAMPAIGN_FIRST_PASS {
  std::vector<StageFirst> firsts;
  FIELDS(firsts)
};
REGISTER_MESSAGE(G2C_CAMPAIGN_FIRST_PASS, 6102);

struct G2C_CAMPAIGN_NOTPASS_SERVER {
  int32_t campaignId = 0;
  FIELDS(campaignId)
};
REGISTER_MESSAGE(G2C_CAMPAIGN_NOTPASS_SERVER, 6103);

// A stage to be passed within a time, for the prizes of the goal's row.
struct G2C_EXCITE_LIMIT_CAMPAIGN {
  int32_t campaignIndex = 0, campaignRemainTime = 0;  // seconds
  FIELDS(campaignIndex, campaignRemainTime)
};
REGISTER_MESSAGE(G2C_EXCITE_LIMIT_CAMPAIGN, 6104);

// What a stage is worth that nobody had passed before, or that was passed in time.
struct G2C_CAMPAIGN_AWARD {
  int32_t campaignId = 0, diamonds = 0;
  bool inTime = false;  // or as the first
  std::vector<Prize> items;
  FIELDS(campaignId, diamonds, inTime, items)
};
REGISTER_MESSAGE(G2C_CAMPAIGN_AWARD, 6105);

// What all the sweeps of one order gave.
struct G2C_CAMPAIGN_SWEPT {
  struct Risen {
    int32_t entry = 0, level = 0;
    FIELDS(entry, level)
  };
  int32_t weapCount = 0, plrExp = 0, funds = 0;
  int32_t level = 0;  // that the hero has risen to; 0: the same
  std::vector<Prize> items;
  std::vector<Risen> pets;  // only those
  FIELDS(weapCount, plrExp, funds, level, items, pets)
};
REGISTER_MESSAGE(G2C_CAMPAIGN_SWEPT, 6106);
