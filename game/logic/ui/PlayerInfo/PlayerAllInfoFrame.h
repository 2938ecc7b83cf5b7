#pragma once

#include <cstdint>

#include "rules/BattleQueueType.h"

// Another player's card; with a lineup also the pets in it, his spirit, wings and mounts. From the list of a chat
// group, whoever made the group can put him out of it.
void UI_OpenPlayerInfoFrameByInfo(int64_t roleId, BattleQueueType lineup = {}, int chatGroup = 0);
// The same for somebody who is as strong as this in a contest, as in the arena, but not elsewhere.
void showRival(int64_t roleId, int64_t power, BattleQueueType lineup = BattleQueueType::ChampionDefence);
// Asks somebody into a team. The first news of it leads there, also when his card is closed by then.
void makeTeamWith(int64_t player);
