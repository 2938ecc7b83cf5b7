#pragma once

#include <memory>
#include <vector>

#include "game/logic/campaign/BattleQueueType.h"

// The pets that a lineup screen leaves free. The screen refills this very list whenever it draws itself anew, so whoever
// shares it always reads the present ones.
using FreePets = std::shared_ptr<const std::vector<int>>;

namespace wnd {

// The combined skills of one lineup.
struct CombinedSkillFrame {
  virtual void showCombinedSkillFrame(BattleQueueType queue, FreePets checkAbleList, bool viewOnly = false) = 0;
};

// The strength of one combined skill.
struct CombinedSkillUpgradeFrame {
  virtual void showUpgradeFrame(int skillId, bool viewOnly) = 0;
};

}  // namespace wnd
