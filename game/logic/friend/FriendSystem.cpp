#include "game/logic/friend/FriendSystem.h"

#include "game/net/GameNetDispatcher.h"

namespace {

void onFriends(const G2C_FRIENDS& message) { FriendSystem::getInstance().receive(message.friends); }
ON_SERVER_MESSAGE(G2C_FRIENDS, onFriends);

}  // namespace

void FriendSystem::receive(std::vector<PersonRecord> friends) {
  friends_ = std::move(friends);
  FireEvent(FRIEND_UPDATE);
}
