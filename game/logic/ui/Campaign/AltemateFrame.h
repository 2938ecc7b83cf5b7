#pragma once

#include <string>
#include <vector>

#include "game/logic/campaign/CampaignSystem.h"

// A pet as a lineup screen hands it over to the reserves: barred when not enabled, taken when it has a sign. The message
// is what a tap on it tells.
struct ReserveCandidate {
  int entry = 0;
  bool enable = true;
  std::string sign, message;
};
using ReserveCandidates = std::vector<ReserveCandidate>;

namespace wnd {

// The two pets that stand by for a lineup.
struct AltemateFrame {
  virtual void showAltemateFrame(BattleQueueType arrayType, ReserveCandidates pets) = 0;
  virtual void updateWnd(const ReserveCandidates& pets) = 0;  // while it is shown; else nothing
};

}  // namespace wnd
