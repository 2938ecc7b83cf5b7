#pragma once

#include <string>
#include <vector>

#include "game/logic/campaign/CampaignSystem.h"

// A pet as a lineup screen hands it over to the reserves: barred when not enabled, taken when it has a sign. The
// message is what a tap on it tells.
struct ReserveCandidate {
  int entry = 0;
  bool enable = true;
  std::string sign, message;
};
using ReserveCandidates = std::vector<ReserveCandidate>;

// The two pets that stand by for a lineup.
void showAltemateFrame(BattleQueueType arrayType, ReserveCandidates pets);
void updateAltemateFrame(const ReserveCandidates& pets);  // while it is shown; else nothing
