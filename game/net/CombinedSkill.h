#pragma once

// Numbers: 4011 to 4019, the server's 4111 to 4119.

#include "launch/framework/net/NetMessage.h"
#include "rules/BattleQueueType.h"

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
REGISTER_MESSAGE(C2G_ROLE_USE_COMBINED_SKILL, 4012, STEP);

struct G2C_COMBINED_SKILLS {
  BattleQueueType queueType = BattleQueueType::Campaign;
  std::vector<int32_t> used;
  FIELDS(queueType, used)
};
REGISTER_MESSAGE(G2C_COMBINED_SKILLS, 4111);

// Strengthening: asking how a skill stands, an attempt, and an end to the wait after one.
struct C2G_ASSIST_SKILL_INFO {
  int32_t skillId = 0;
  FIELDS(skillId)
};
REGISTER_MESSAGE(C2G_ASSIST_SKILL_INFO, 4013);

struct C2G_ASSIST_SKILL_LEVEL_UP {
  int32_t skillId = 0;
  FIELDS(skillId)
};
REGISTER_MESSAGE(C2G_ASSIST_SKILL_LEVEL_UP, 4014, STEP);

struct C2G_ASSIST_SKILL_REDU_CD {
  int32_t skillId = 0;
  FIELDS(skillId)
};
REGISTER_MESSAGE(C2G_ASSIST_SKILL_REDU_CD, 4015, ORDER);

struct G2C_ASSIST_SKILL_INFO {
  int32_t skillId = 0, level = 0, rate = 0;  // the progress towards the next level
  int64_t endTime = 0;                       // until then there is no further attempt
  FIELDS(skillId, level, rate, endTime)
};
REGISTER_MESSAGE(G2C_ASSIST_SKILL_INFO, 4112);
