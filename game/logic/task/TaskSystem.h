#pragma once

#include <string>
#include <vector>

#include "game/logic/role/Account.h"
#include "game/net/Task.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> TASK_TALKS_UPDATE{"TASK_TALKS_UPDATE"};

// Something besides quests that the player can ask an NPC for: it opens a window.
struct TalkOption {
  int Id = 0, npc = 0;
  std::string image, title, window;
  FIELDS(Id, npc, image, title, window)
};

// What can be talked about with the NPCs of the map.
class TaskSystem : public OfAccount<TaskSystem> {
 public:
  std::vector<TaskTalk> getTaskTalkList(int64_t npc) const;
  static std::vector<TalkOption> getOpTalkList(int64_t npc);
  static bool talksInTeam(int64_t npc);  // a captain's talk counts for all of his team
  void receive(const G2C_TASK_TALKS& message);

 private:
  std::vector<TaskTalk> talks_;
};

const char* markTransfer(int taskStatus);  // the picture that tells how a quest stands
