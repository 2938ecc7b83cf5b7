// What somebody has shown in a line, when the server has told what it is.

#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/chat/ChatLinks.h"
#include "game/logic/ui/Pet/PetInfoFrame.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/net/Chat.h"
#include "game/net/GameNetDispatcher.h"

namespace {

class ShownThings : public Singleton<ShownThings> {
 public:
  void ask(int kind) {
    asked_.askToOpen(kind);
    ++answers_;
  }
  // The player has gone on to something else, or has seen it already.
  bool isLate(int kind) {
    if (!answers_) return false;  // the server shows it by itself
    --answers_;
    return !asked_.take(kind);
  }

 private:
  Awaited asked_;
  int answers_ = 0;  // that are still to come
};

template <ShownInChat KIND>
void open(const ChatLink& link) {
  ShownThings::getInstance().ask(KIND);
  Send<C2G_CHANNEL_PET_ITEM>({.playerId = link.first, .rage = KIND, .uId = link.second});
}
const ChatLinkAction ITEM(channelOption::ITEM, &open<SHOWN_ITEM>);
const ChatLinkAction PET(channelOption::PET, &open<SHOWN_PET>);

void onItem(const G2C_CHANNEL_ITEM& message) {
  if (ShownThings::getInstance().isLate(SHOWN_ITEM)) return;
  if (const Own<Item> item = ItemSystem::getInstance().preview(message.item))
    showItemHint(*item, ChannelMrg::getInstance().lastXY());
}
ON_SERVER_MESSAGE(G2C_CHANNEL_ITEM, onItem);

void onPet(const G2C_CHANNEL_PET& message) {
  if (!ShownThings::getInstance().isLate(SHOWN_PET)) showPetInfoFrame(message.pet, message.stoneLevels);
}
ON_SERVER_MESSAGE(G2C_CHANNEL_PET, onPet);

}  // namespace
