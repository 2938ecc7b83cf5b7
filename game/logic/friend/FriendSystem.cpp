#include "game/logic/friend/FriendSystem.h"

#include "game/net/GameNetDispatcher.h"

namespace {

void onFriends(const G2C_FRIENDS& message) { FriendSystem::getInstance().receive(message.friends); }
ON_SERVER_MESSAGE(G2C_FRIENDS, onFriends);

void onBlack(const G2C_BLACK_LIST& message) { FriendSystem::getInstance().receiveBlack(message.players); }
ON_SERVER_MESSAGE(G2C_BLACK_LIST, onBlack);

}  // namespace

const PersonRecord* FriendSystem::getFriendInfo(int64_t id) const {
  return findBy(friends_, &PersonRecord::roleId, id);
}

void FriendSystem::receive(std::vector<PersonRecord> friends) {
  friends_ = std::move(friends);
  FireEvent(FRIEND_LIST_UPDATE);
}

bool FriendSystem::checkPlayerInBlack(int64_t id) const { return findBy(black_, &BlackRecord::roleId, id) != nullptr; }

void FriendSystem::addPlayerBlackList(int64_t id) { Send<C2G_FRIEND_BLACK>({.roleId = id, .black = true}); }
void FriendSystem::removePlayerBlackList(int64_t id) { Send<C2G_FRIEND_BLACK>({.roleId = id, .black = false}); }

void FriendSystem::receiveBlack(std::vector<BlackRecord> players) {
  black_ = std::move(players);
  FireEvent(BLACK_INFO_LIST);
}
