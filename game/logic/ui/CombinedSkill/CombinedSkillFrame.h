#pragma once

#include <memory>
#include <vector>

#include "rules/BattleQueueType.h"

// The pets that a lineup screen leaves free. The screen refills this very list whenever it draws itself anew, so
// whoever shares it always reads the present ones.
using FreePets = std::shared_ptr<const std::vector<int>>;

// The combined skills of one lineup.
void showCombinedSkillFrame(BattleQueueType queue, FreePets checkAbleList, bool viewOnly = false);
