#pragma once

#include "game/logic/ui/Campaign/LineupPanel.h"

// The screen before an activity's battle. It shows and edits a queue's lineup; its button calls `fight` and closes it.
struct ActivityFight {
  FightPreview preview;    // its own lineup and skills follow from the queue
  std::string consumeStr;  // what it takes, marked up
  BattleQueueType queueType = BattleQueueType::Campaign;
  Handler<> fight;
};
void showActFightFrame(ActivityFight fight);
