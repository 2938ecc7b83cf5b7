#include "game/logic/task/TaskSystem.h"

#include <algorithm>
#include <iterator>

#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

struct NpcTemplate {
  int Id = 0;
  bool talkInTeam = false;
  FIELDS(Id, talkInTeam)
};

void onTalks(const G2C_TASK_TALKS& message) { TaskSystem::getInstance().receive(message); }
ON_SERVER_MESSAGE(G2C_TASK_TALKS, onTalks);

}  // namespace

std::vector<TaskTalk> TaskSystem::getTaskTalkList(int64_t npc) const {
  std::vector<TaskTalk> talks;
  std::ranges::copy_if(talks_, std::back_inserter(talks), [npc](const TaskTalk& talk) { return talk.npcId == npc; });
  return talks;
}

std::vector<TalkOption> TaskSystem::getOpTalkList(int64_t npc) {
  std::vector<TalkOption> options;
  std::ranges::copy_if(tableRows<TalkOption>("Task/talks.csv"), std::back_inserter(options),
                       [npc](const TalkOption& option) { return option.npc == npc; });
  return options;
}

bool TaskSystem::talksInTeam(int64_t npc) {
  const auto* found = findBy(tableRows<NpcTemplate>("Task/npcs.csv"), &NpcTemplate::Id, npc);
  return found && found->talkInTeam;
}

void TaskSystem::receive(const G2C_TASK_TALKS& message) {
  talks_ = message.talks;
  FireEvent(TASK_TALKS_UPDATE);
}

const char* markTransfer(int taskStatus) {
  switch (taskStatus) {
    case TASK_DONE: return "baoXiang_taskDone";
    case TASK_OFFERED: return "xing_taskOffered";
    case TASK_UNDER_WAY: return "shu_taskUnderWay";
    default: return "suo_taskLater";
  }
}
