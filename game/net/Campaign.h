#pragma once

// The stages that the hero has passed, and the lineups that every battle mode keeps.

#include "launch/framework/net/NetMessage.h"
#include "rules/BattleQueueType.h"

inline constexpr size_t PET_COUNT = 6, PET_COUNT_EX = 2;  // places of a lineup, and its reserves

// Pet entries by place, 0 for an empty one.
struct C2G_CAMPAIGN_ARRAY {
  BattleQueueType queueType = BattleQueueType::Campaign;
  std::vector<int32_t> pets;
  FIELDS(queueType, pets)
};
REGISTER_MESSAGE(C2G_CAMPAIGN_ARRAY, 4001);

struct C2G_CAMPAIGN_ALTEMATE {
  BattleQueueType queueType = BattleQueueType::Campaign;
  FIELDS(queueType)
};
REGISTER_MESSAGE(C2G_CAMPAIGN_ALTEMATE, 4002);

struct C2G_CAMPAIGN_SET_ALTEMATE {
  BattleQueueType queueType = BattleQueueType::Campaign;
  std::vector<int32_t> pets;
  FIELDS(queueType, pets)
};
REGISTER_MESSAGE(C2G_CAMPAIGN_SET_ALTEMATE, 4003);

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
  std::vector<int32_t> stages;
  FIELDS(stages)
};
REGISTER_MESSAGE(G2C_CAMPAIGN_PASSED, 6101);
