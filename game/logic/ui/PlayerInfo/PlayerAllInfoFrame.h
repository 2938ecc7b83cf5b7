#pragma once

#include <cstdint>

#include "rules/BattleQueueType.h"

// Another player's card. His pets are those of a lineup, when one is named. From the list of a chat group, whoever made
// the group can put him out of it.
void UI_OpenPlayerInfoFrameByInfo(int64_t roleId, BattleQueueType lineup = {}, int chatGroup = 0);
