#pragma once

// Quests: 9001 and up, the server's answers from 9101.

#include "launch/framework/net/NetMessage.h"

// The captain begins a talk that his whole team has to hear.
struct C2G_TASK_TEAM_TALK {
  int64_t npcId = 0;
  FIELDS(npcId)
};
REGISTER_MESSAGE(C2G_TASK_TEAM_TALK, 9001);

struct C2G_TASK_ACCEPT {
  int32_t taskId = 0;
  FIELDS(taskId)
};
REGISTER_MESSAGE(C2G_TASK_ACCEPT, 9002, OURS);

// All is done, and the hero wants his reward.
struct C2G_TASK_FINISH {
  int32_t taskId = 0;
  FIELDS(taskId)
};
REGISTER_MESSAGE(C2G_TASK_FINISH, 9003, ORDER | OURS);

// Begins the battle that a quest asks for.
struct C2G_TASK_FIGHT {
  int32_t taskId = 0;
  FIELDS(taskId)
};
REGISTER_MESSAGE(C2G_TASK_FIGHT, 9004, DOOR | OURS);

// The higher ones matter more.
enum TaskStatus : int { TASK_LATER = 1, TASK_UNDER_WAY, TASK_OFFERED, TASK_DONE };

// A quest that somebody on the map wants to talk about.
struct TaskTalk {
  int64_t npcId = 0;
  int32_t taskId = 0, status = TASK_LATER;
  int32_t count = 0;  // how much of it is done
  FIELDS(npcId, taskId, status, count)
  bool operator==(const TaskTalk&) const = default;
};
struct G2C_TASK_TALKS {
  std::vector<TaskTalk> talks;
  FIELDS(talks)
};
REGISTER_MESSAGE(G2C_TASK_TALKS, 9101);

struct G2C_TASK_PAID {
  int32_t taskId = 0;
  FIELDS(taskId)
};
REGISTER_MESSAGE(G2C_TASK_PAID, 9102);
