#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "game/logic/friend/FriendSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "launch/framework/Timer.h"

// Nobody is kept from playing by what others ask him, whatever it is about. Within a minute the hero says no twice to
// the same player, and four times to strangers, however many they are; to any more the client says it for him. A friend
// who has heard no twice may still ask something else: he is refused four times in all. What somebody takes back before
// he could be answered counts, too: or the next question could always come first.
class Refusals {
 public:
  void note(const ConfirmRequest& request) {
    if (request.asker.empty()) return;
    if (request.asker == wanted_) wanted_.clear();
    refused_.push_back({request.asker, request.msg, GetCurMillSec()});
  }
  bool areFinal(const ConfirmRequest& request) {
    constexpr int TO_ONE = 2, IN_ALL = 4;
    const std::string& asker = request.asker;
    if (asker.empty() || asker == wanted_) return false;
    std::erase_if(refused_, [](const Refusal& refusal) { return refusal.at < GetCurMillSec() - 60'000; });
    const auto toHim = std::ranges::count(refused_, asker, &Refusal::asker);
    if (isStranger(asker))
      return toHim >= TO_ONE || std::ranges::count_if(refused_, &isStranger, &Refusal::asker) >= IN_ALL;
    const auto toThis = std::ranges::count_if(
        refused_, [&](const Refusal& refusal) { return refusal.asker == asker && refusal.question == request.msg; });
    return toThis >= TO_ONE || toHim >= IN_ALL;
  }
  void hearAgain(const std::string& player) {
    wanted_ = player;
    std::erase_if(refused_, [&](const Refusal& refusal) { return refusal.asker == player; });
  }
  void hearAllAgain() { refused_.clear(); }

 private:
  struct Refusal {
    std::string asker, question;
    int64_t at = 0;
  };
  static bool isStranger(const std::string& player) {
    return !findBy(FriendSystem::getInstance().getFriendInfoList(), &PersonRecord::roleName, player);
  }
  std::vector<Refusal> refused_;
  std::string wanted_;  // the hero has turned to that player himself, and hears what he says to it
};
