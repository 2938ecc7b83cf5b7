#pragma once

#include <algorithm>
#include <functional>
#include <string>
#include <vector>

#include "game/logic/activity/Stay.h"
#include "game/logic/ui/WngMrg.h"
#include "story/Player.h"
#include "story/Story.h"

// Whether a player finds back to the map, or to what his hero takes part in, and out of that.
class WayHome {
 public:
  // `act` plays a line of a story, and may write it down.
  using Act = std::function<void(const std::string& line)>;
  explicit WayHome(story::Player& player, Act act = {}) : player_(player), act_(std::move(act)) {
    if (!act_) act_ = [&player](const std::string& line) { story::playLine(player, line); };
  }

  // What he is in, by its first window; empty: the town is his.
  std::string stay() const {
    const Stay* stay = current();
    return stay ? std::string(stay->windows.front()) : "";
  }

  // The phone's key back closes whatever lies before the map and before that. Gives what lay there.
  std::vector<std::string> closeWindows() const {
    constexpr size_t ENOUGH = 12;
    std::vector<std::string> closed;
    while (closed.size() < ENOUGH && (!isFree(player_.window()) || player_.isShown("ConfirmFrame"))) {
      closed.push_back(player_.window());
      act_("back");
      act_("wait 1");
    }
    return closed;
  }

  bool isThere() const {
    const std::string window = stay();
    if (window.empty()) return player_.isSeen("MainMenuFrame");
    return player_.isSeen(window) && std::ranges::any_of(player_.inReach(), [&](const auto& target) {
             return std::ranges::any_of(
                 std::initializer_list{"leave_btn", "leave", "return", "return_btn", "close_btn"},
                 [&](const char* way) { return target.name == window + "/" + way; });
           });
  }

 private:
  const Stay* current() const {
    const Stay* stay = nullptr;
    player_.engine.call("test", [&] { stay = currentStay(); });
    return stay;
  }
  bool isFree(const std::string& window) const {
    if (window.empty() || WndsMap::findWndMapInfo(window)->row.autoshow)
      return true;  // the purse may lie before a room
    const Stay* stay = current();
    return stay && contains(stay->windows, window);
  }

  story::Player& player_;
  Act act_;
};
