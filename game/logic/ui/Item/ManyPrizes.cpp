/*
 * Turns the server's message of rewards into a single dialog with a yes button.
 */
#include "game/logic/ui/Item/ManyPrizes.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Price.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"

namespace {

void onPrizes(const G2C_PRIZES& message) {
  std::vector<Prize> things = message.prizes;
  // Rewards whose entry has no item name are dropped, from a copy since the message is const. If
  // none remain, no dialog appears; tellManyPrizes itself does not check for an empty list.
  std::erase_if(things, [](const Prize& prize) { return ItemSystem::getInstance().getItemName(prize.entry).empty(); });
  if (!things.empty()) tellManyPrizes(things);
}
ON_SERVER_MESSAGE(G2C_PRIZES, onPrizes);

}  // namespace

void tellManyPrizes(const std::vector<Prize>& prizes) {
  MsgSystem::AddDialogMsgList({.dialogType = CONFIRM_DIALOG_YES,
                               .msg = Localize_cns("PRIZES_ALL", thingsText(prizes)),
                               .outlastsBattle = true});
}
