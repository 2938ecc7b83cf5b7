#pragma once

#include <cstdint>

#include "rules/BattleQueueType.h"

// Another player's card; with a lineup also the pets in it, his spirit, wings and mounts. From the list of a chat
// group, whoever made the group can put him out of it.
void UI_OpenPlayerInfoFrameByInfo(int64_t roleId, BattleQueueType lineup = {}, int chatGroup = 0);
void showRival(int64_t roleId, int64_t power);  // of the arena, as strong as he is there
// Asks somebody into a team. The first news of it leads there, also when his card is closed by then.
void makeTeamWith(int64_t player);
