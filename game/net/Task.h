#pragma once

// Quests: 9001 and up, the server's answers from 9101.

#include "launch/framework/net/NetMessage.h"

// The captain begins a talk that his whole team has to hear.
struct C2G_TASK_TEAM_TALK {
  int64_t npcId = 0;
  FIELDS(npcId)
};
REGISTER_MESSAGE(C2G_TASK_TEAM_TALK, 9001);

enum TaskStatus { TASK_LATER = 1, TASK_UNDER_WAY, TASK_OFFERED, TASK_DONE };

// A quest that somebody on the map wants to talk about.
struct TaskTalk {
  int64_t npcId = 0;
  int32_t taskId = 0, status = TASK_LATER;
  FIELDS(npcId, taskId, status)
};
struct G2C_TASK_TALKS {
  std::vector<TaskTalk> talks;
  FIELDS(talks)
};
REGISTER_MESSAGE(G2C_TASK_TALKS, 9101);
