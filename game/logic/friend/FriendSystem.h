#pragma once

#include <vector>

#include "game/logic/role/Account.h"
#include "game/net/People.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> FRIEND_LIST_UPDATE{"FRIEND_LIST_UPDATE"}, BLACK_INFO_LIST{"BLACK_INFO_LIST"};

// The hero's friends, and those whom the hero does not want to hear.
class FriendSystem : public OfAccount<FriendSystem> {
 public:
  const std::vector<PersonRecord>& getFriendInfoList() const { return friends_; }
  const PersonRecord* getFriendInfo(int64_t id) const;  // nothing for somebody else
  void receive(std::vector<PersonRecord> friends);

  const std::vector<BlackRecord>& getBlackList() const { return black_; }
  bool checkPlayerInBlack(int64_t id) const;
  static void addPlayerBlackList(int64_t id);
  static void removePlayerBlackList(int64_t id);
  void receiveBlack(std::vector<BlackRecord> players);

 private:
  std::vector<PersonRecord> friends_;
  std::vector<BlackRecord> black_;
};
