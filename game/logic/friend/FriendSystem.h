#pragma once

#include <vector>

#include "game/net/People.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> FRIEND_UPDATE{"FRIEND_UPDATE"};

class FriendSystem : public Singleton<FriendSystem> {
 public:
  const std::vector<PersonRecord>& getFriendInfoList() const { return friends_; }
  void receive(std::vector<PersonRecord> friends);

 private:
  std::vector<PersonRecord> friends_;
};
