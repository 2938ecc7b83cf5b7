#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Price.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"

namespace {

// More than a few rewards at once push each other off the screen, so they stay here until he has read them.
void onPrizes(const G2C_PRIZES& message) {
  std::vector<Prize> things = message.prizes;
  std::erase_if(things, [](const Prize& prize) { return ItemSystem::getInstance().getItemName(prize.entry).empty(); });
  if (things.empty()) return;
  MsgSystem::AddDialogMsgList({.dialogType = CONFIRM_DIALOG_YES,
                               .msg = Localize_cns("PRIZES_ALL", thingsText(things)),
                               .outlastsBattle = true});
}
ON_SERVER_MESSAGE(G2C_PRIZES, onPrizes);

}  // namespace
