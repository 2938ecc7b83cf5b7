#include "game/logic/ui/Task/TaskWay.h"

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/task/TaskSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/ActivityFightFrame.h"
#include "game/logic/ui/Campaign/CampaignInfoFrame.h"
#include "game/logic/ui/Campaign/CopyCardFrame.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr auto OF_STAGES = "stages";  // the deed of whoever has come so far in the campaign

// Who fights for a pet sees the enemies alone.
void showTaskFight(const TaskConfig& task) {
  const Handler<> fight([id = task.Id] { Send<C2G_TASK_FIGHT>({.taskId = id}); });
  FightPreview preview{.title = task.name, .enemy = task.monsters, .tellsPrizes = !task.pet};
  if (task.pet) return showCampaignInfoFrame({.showType = ShowType::petTask, .preview = preview, .fight = fight});
  if (const CampaignStage* stage = CampaignSystem::getInstance().config(task.target)) {
    preview.camLevel = stage->camLevel;
    preview.prize = stage->prize;  // whoever has asked for it says thanks later
  }
  showActFightFrame({.preview = preview, .consumeStr = Localize_cns("TASK_FIGHT_FREE"), .fight = fight});
}

// Opens the chapter's page, at the stage itself as soon as it can be played.
void showStage(const TaskConfig& task) {
  const int stage = FIRST_STAGE + task.target - 1;
  showCopyCard(0, 0, CampaignSystem::getInstance().isCampaignOpen(stage) ? stage : 0);
}

}  // namespace

std::vector<TaskTalk> tasksInOrder() {
  std::vector<TaskTalk> tasks = TaskSystem::getInstance().getTaskList();
  std::ranges::stable_partition(tasks, [](const TaskTalk& talk) { return talk.status == TASK_UNDER_WAY; });
  std::ranges::stable_partition(tasks, [](const TaskTalk& talk) { return talk.status == TASK_DONE; });
  return tasks;
}

std::string goalText(const TaskTalk& talk) {
  const TaskConfig& task = TaskSystem::config(talk);
  if (talk.status == TASK_LATER) {
    // A quest with a level of its own comes when its feature has long been open.
    const bool isTooLow = GetHeroProperty(HERO_LEVEL) < task.level;
    const std::string reason = isTooLow ? "" : GuideSystem::getInstance().whyClosed(task.function);
    return "#orange" +
           (XmlConverter::TOKEN_END + (reason.empty() ? Localize_cns("TASK_FROM_LEVEL", task.level) : reason));
  }
  if (talk.status == TASK_OFFERED || task.isMeeting()) return task.goal;
  const bool done = talk.status == TASK_DONE;
  // A quest of stages names just one.
  const std::string count =
      task.deed == OF_STAGES ? format("%d/1", int(done)) : format("%d/%d", talk.count, task.needed());
  return task.goal + "  " + XmlConverter::coloured(done ? "lime" : "gold", count);
}

std::string nextStep(const TaskTalk& talk) {
  const bool talks = talk.status == TASK_OFFERED || talk.status == TASK_DONE;
  return talks ? Localize_cns("TASK_TALK_TO", TaskSystem::npc(talk.npcId)->name) : goalText(talk);
}

void followTask(const TaskTalk& talk) {
  const TaskConfig& task = TaskSystem::config(talk);
  if (talk.status != TASK_UNDER_WAY) return GameMap::getInstance().meet(talk.npcId);
  if (task.isFight()) return showTaskFight(task);
  if (task.deed == OF_STAGES) return showStage(task);
  openPage(task.window, task.page);
}
