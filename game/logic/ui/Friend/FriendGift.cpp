#include "game/logic/ui/Common/ChooseMemberFrame.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"

namespace {

// What makes friends closer is given to one of them.
const ItemUse GIFT("AddFriendValue", [](const Item& gift, int count) {
  showChooseMemberFrame(CHOOSE_FRIEND, {[id = gift.data.id, count](int64_t player) {
                          Send<C2G_FRIEND_USE_ITEM>({.itemUid = id, .itemCount = count, .playerUid = player});
                        }});
});

}  // namespace
