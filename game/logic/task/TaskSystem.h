#pragma once

#include <string>
#include <vector>

#include "game/logic/role/Account.h"
#include "game/net/Task.h"
#include "launch/framework/EventManager.h"
#include "rules/TaskConfig.h"

inline constexpr Event<NoArgs> TASK_TALKS_UPDATE{"TASK_TALKS_UPDATE"};
inline constexpr Event<G2C_TASK_PAID> TASK_PAID{"TASK_PAID"};

// Something besides quests that the player can ask an NPC for: it opens a window.
struct TalkOption {
  int Id = 0, npc = 0;
  std::string image, window;
  FIELDS(Id, npc, image, window)
};

// The quests: what can be talked about with the people of the map, and how far the hero has come.
class TaskSystem : public OfAccount<TaskSystem> {
 public:
  static const TaskConfig& config(const TaskTalk& talk);
  static const NpcConfig* npc(int64_t id);  // nothing for another player

  std::vector<TaskTalk> getTaskTalkList(int64_t npc) const;  // what matters most first, and no later ones
  static std::vector<TalkOption> getOpTalkList(int64_t npc);
  // The quests of all people, in the same order, also those that will be offered later.
  const std::vector<TaskTalk>& getTaskList() const { return talks_; }
  void receive(const G2C_TASK_TALKS& message);

 private:
  std::vector<TaskTalk> talks_;
};

const char* markTransfer(int taskStatus);  // the picture that tells how a quest stands
