#pragma once

#include "game/logic/ui/Campaign/EmbattleFrame.h"

class BaseWnd;

// The lineup editor for what nobody does without a pet: as long as `from` is shown, it opens again until one stands
// there, by way of `again` if that is given. `sure` follows when the player confirms it, best before `endTime`.
void showEmbattleWithPet(BattleQueueType queue, BaseWnd& from, engine::Handler<> sure = {},
                         engine::Handler<> again = {}, std::optional<int64_t> endTime = {});
// For a lineup that helps others: it opens again for whoever confirms it without a pet, and he may leave it so.
void showEmbattleForHelp(BattleQueueType queue, BaseWnd& from);
