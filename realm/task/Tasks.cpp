// Quests: people on the map give them, the hero does what they ask for, and they pay him once.

#include "realm/task/Tasks.h"

#include <algorithm>
#include <optional>

#include "realm/aims/Deeds.h"
#include "realm/campaign/Campaign.h"
#include "realm/fight/Fight.h"
#include "realm/item/Prizes.h"
#include "realm/pet/Company.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"
#include "rules/TaskConfig.h"

namespace realm {
namespace {

struct Quests {
  static constexpr auto NAME = "quests";
  std::vector<int32_t> accepted;
  std::vector<int32_t> won;  // whose battle is won
  std::vector<int32_t> paid;
  FIELDS(accepted, won, paid)
};

// What the player has been told. He is told anew when it is no longer so.
struct Told {
  explicit Told(Session&) {}
  std::vector<TaskTalk> talks;
};

const std::vector<TaskConfig>& tasks() {
  static const auto rows = tableRows<TaskConfig>(TASKS);
  return rows;
}

int doneOf(Session& session, const TaskConfig& task) {
  if (task.isMeeting()) return 1;
  if (task.isFight()) return contains(session.part<Quests>().won, task.Id);
  return std::min(amountOf(session, task.deed), task.target);
}

// How a quest stands; nothing for one that is paid or that nobody speaks of yet.
std::optional<TaskTalk> talkOf(Session& session, const TaskConfig& task) {
  const Quests& quests = session.part<Quests>();
  if (contains(quests.paid, task.Id) || (task.after && !contains(quests.paid, task.after))) return {};
  if (contains(quests.accepted, task.Id)) {
    const int done = doneOf(session, task);
    return TaskTalk{task.payer(), task.Id, done < task.needed() ? TASK_UNDER_WAY : TASK_DONE, done};
  }
  const bool open = session.part<Hero>().level >= task.level && isFuncOpen(session, task.function);
  // Nobody asks for what the hero has just done: he is thanked at once.
  if (open && !task.isMeeting() && !task.isFight() && doneOf(session, task) == task.target)
    return TaskTalk{task.payer(), task.Id, TASK_DONE, task.target};
  return TaskTalk{task.npc, task.Id, open ? TASK_OFFERED : TASK_LATER};
}

// The named quest if it stands so with the hero.
const TaskConfig* taskThatIs(Session& session, int id, TaskStatus status) {
  const TaskConfig* task = findBy(tasks(), &TaskConfig::Id, id);
  const auto talk = task ? talkOf(session, *task) : std::nullopt;
  return talk && talk->status == status ? task : nullptr;
}

void tellTalks(Session& session) {
  auto& told = session.kept<Told>().talks;
  auto now = talksOf(session);
  if (now == told) return;
  told = std::move(now);
  session.send(G2C_TASK_TALKS{told});
}

const Answer ACCEPT(+[](Session& session, const C2G_TASK_ACCEPT& message) {
  if (const TaskConfig* task = taskThatIs(session, message.taskId, TASK_OFFERED))
    session.part<Quests>().accepted.push_back(task->Id);
  tellTalks(session);
});

const Answer FINISH(+[](Session& session, const C2G_TASK_FINISH& message) {
  const TaskConfig* task = taskThatIs(session, message.taskId, TASK_DONE);
  if (!task) return session.result(RESULT_TASK_REFUSED);
  Quests& quests = session.part<Quests>();
  std::erase(quests.accepted, task->Id);
  std::erase(quests.won, task->Id);
  quests.paid.push_back(task->Id);
  if (teachHero(session, task->experience)) sendPets(session);
  award(session, task->prize);
  if (const PetTemplate* pet = valueAt(petTemplates(), task->pet)) join(session, *pet, session.part<Hero>().level);
  session.send(G2C_TASK_PAID{task->Id});
  tellTalks(session);
});

// --- the battles that quests ask for

FightResult settleTaskFight(Session& session, const BattleRecord& record, int task) {
  constexpr int DIAMONDS_WON = 2;
  FightResult result;
  if (record.winner() != FIGHT_LEFT) return result;
  session.part<Quests>().won.push_back(task);
  reward(session, campaignStages().at(record.stage), result.commonList);
  session.part<Bag>().earn(DIAMONDS, result.commonList.gold = DIAMONDS_WON);
  afterFight(session).push_back(&tellTalks);
  return result;
}

const Answer FIGHT(+[](Session& session, const C2G_TASK_FIGHT& message) {
  const TaskConfig* task = taskThatIs(session, message.taskId, TASK_UNDER_WAY);
  if (!task || !task->isFight()) return session.result(RESULT_TASK_REFUSED);
  BattleRecord record = musterHero(session, FIGHT_TYPE_TASK, BattleQueueType::Campaign);
  if (record.left.power == 0) return session.result(RESULT_NO_LINEUP);
  CampaignStage field = nearestStage(task->target);
  field.enemy = task->monsters;
  musterEnemies(record, field);
  record.right.name = task->name;
  beginFight(session, std::move(record), noting(&settleTaskFight, task->Id));
});

// The others in a team are of this realm too: they need no telling.
const Answer TEAM_TALK(+[](Session&, const C2G_TASK_TEAM_TALK&) {});

// The sample hero has left what a beginner does behind him.
const Sample EXPERIENCED(+[](Quests& quests) {
  constexpr int LEFT[] = {203, 504, 903};
  for (const TaskConfig& task : tasks())
    if (!contains(LEFT, task.Id)) quests.paid.push_back(task.Id);
});

const Welcome GREET(&tellTalks);
const Beat NEWS(&tellTalks);

}  // namespace

void endTask(Session& session, int task) {
  Quests& quests = session.part<Quests>();
  std::erase(quests.accepted, task);
  quests.paid.push_back(task);
  tellTalks(session);
}

std::vector<TaskTalk> talksOf(Session& session) {
  std::vector<TaskTalk> talks;
  for (const TaskConfig& task : tasks())
    if (const auto talk = talkOf(session, task)) talks.push_back(*talk);
  return talks;
}

}  // namespace realm
