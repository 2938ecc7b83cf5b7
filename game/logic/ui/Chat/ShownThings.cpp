// What somebody has shown in a line, when the server has told what it is.

#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/ui/Pet/PetInfoFrame.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/net/Chat.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onItem(const G2C_CHANNEL_ITEM& message) {
  if (const Own<Item> item = ItemSystem::getInstance().preview(message.item))
    showItemHint(*item, ChannelMrg::getInstance().lastXY());
}
ON_SERVER_MESSAGE(G2C_CHANNEL_ITEM, onItem);

void onPet(const G2C_CHANNEL_PET& message) { showPetInfoFrame(message.pet, message.stoneLevels); }
ON_SERVER_MESSAGE(G2C_CHANNEL_PET, onPet);

}  // namespace
