#pragma once

namespace wnd {

// A pet that may be won for the company.
struct SelectPetToChallengeFrame {
  virtual void setQuickRecruitArgs(int quality, int turnCost, int freeHoopCount, int petToShow, int freeBattleCount) = 0;  // then it is shown
};

}  // namespace wnd
