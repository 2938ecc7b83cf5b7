/*
 * Keeps the quest talks that the server sends and picks from them what an NPC can be asked about.
 * Each G2C_TASK_TALKS replaces the whole list; it is filtered and sorted before TASK_TALKS_UPDATE
 * goes out, so listeners find it ready. What quests, NPCs and other options are comes from the
 * rule tables.
 */
#include "game/logic/task/TaskSystem.h"

#include <algorithm>
#include <functional>
#include <iterator>

#include "game/logic/message/MsgSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

ON_SERVER_MESSAGE(G2C_TASK_TALKS, passTo<TaskSystem>);

const TaskConfig* taskOf(int id) { return findBy(tableRows<TaskConfig>(TASKS), &TaskConfig::Id, id); }

// Without a row in the quest table the message is dropped and no event is fired.
void onPaid(const G2C_TASK_PAID& message) {
  if (taskOf(message.taskId)) FireEvent(TASK_PAID, message);
}
ON_SERVER_MESSAGE(G2C_TASK_PAID, onPaid);

// An id without a row stays in the message as the number that it is.
const MsgTransform TASK(3, [](const Value& id, const Value*, bool&) -> std::optional<Value> {
  const TaskConfig* task = taskOf(int(id.whole()));
  return task ? Value(task->name) : id;
});

}  // namespace

// The row is not tested here. Talks out of talks_ have one, because receive drops the others; a
// talk from elsewhere must be checked first.
const TaskConfig& TaskSystem::config(const TaskTalk& talk) { return *taskOf(talk.taskId); }
const NpcConfig* TaskSystem::npc(int64_t id) { return findBy(tableRows<NpcConfig>(NPCS), &NpcConfig::Id, id); }

std::vector<TaskTalk> TaskSystem::getTaskTalkList(int64_t npc) const {
  std::vector<TaskTalk> talks;
  std::ranges::copy_if(talks_, std::back_inserter(talks),
                       [npc](const TaskTalk& talk) { return talk.npcId == npc && talk.status != TASK_LATER; });
  return talks;
}

std::vector<TalkOption> TaskSystem::getOpTalkList(int64_t npc) {
  std::vector<TalkOption> options;
  std::ranges::copy_if(tableRows<TalkOption>("Task/talks.csv"), std::back_inserter(options),
                       [npc](const TalkOption& option) { return option.npc == npc; });
  return options;
}

// A quest, or a giver, that this client does not know yet is left out.
void TaskSystem::receive(const G2C_TASK_TALKS& message) {
  talks_ = message.talks;
  std::erase_if(talks_, [](const TaskTalk& talk) { return !taskOf(talk.taskId) || !npc(talk.npcId); });
  // The highest status comes first, and talks of equal status keep the server's order.
  // getTaskTalkList copies in this order and does not sort again.
  std::ranges::stable_sort(talks_, std::greater(), &TaskTalk::status);
  FireEvent(TASK_TALKS_UPDATE);
}

const char* markTransfer(int taskStatus) {
  switch (taskStatus) {
    case TASK_DONE: return "renWu_done";
    case TASK_OFFERED: return "renWu_offered";
    case TASK_UNDER_WAY: return "renWu_underWay";
    default: return "renWu_later";
  }
}
