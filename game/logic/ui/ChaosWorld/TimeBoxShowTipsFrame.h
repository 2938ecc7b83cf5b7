#pragma once

#include "engine/core/Handler.h"
#include "game/net/ItemRecord.h"
#include "rules/Prize.h"

// The one thing that a draw has brought, on a card over the dimmed screen. `closed` is called once the player has put
// it away.
void showTimeBoxShowTipsFrame(const Prize& prize, engine::Handler<> closed = {});
void showDrawnItem(const ItemRecord& drawn);              // on the same card, also before it comes into the bag
void showActivityLottoShowTipsFrame(const Prize& prize);  // the same of the wheel of fortune
void showEquipLottoShowEquipTipsFrame(const Prize& prize, int64_t piece);  // of the wheel of gear, with its number
