#pragma once

#include "game/logic/campaign/BattleQueueType.h"
#include "launch/framework/net/NetMessage.h"

struct C2G_ROLE_CHECK_COMBINED_SKILL {
  BattleQueueType queueType = BattleQueueType::Campaign;
  FIELDS(queueType)
};
REGISTER_MESSAGE(C2G_ROLE_CHECK_COMBINED_SKILL, 4011);

// Uses a skill for a lineup, or takes it out of use when it is in use there.
struct C2G_ROLE_USE_COMBINED_SKILL {
  BattleQueueType queueType = BattleQueueType::Campaign;
  int32_t skillId = 0;
  FIELDS(queueType, skillId)
};
REGISTER_MESSAGE(C2G_ROLE_USE_COMBINED_SKILL, 4012);

struct G2C_COMBINED_SKILLS {
  BattleQueueType queueType = BattleQueueType::Campaign;
  std::vector<int32_t> used;
  FIELDS(queueType, used)
};
REGISTER_MESSAGE(G2C_COMBINED_SKILLS, 4111);
