#pragma once

#include <algorithm>

#include "game/logic/team/TeamSystem.h"

// What a captain has begun before his friends were ready. It waits for them as long as he leads them.
class HeldUp {
 public:
  void set(bool waits) { members_ = waits ? members().size() : 0; }
  // True once, when the last one has answered.
  bool ends() {
    const TeamSystem& team = TeamSystem::getInstance();
    if (!team.isCaptain()) set(false);
    if (!members_ || !team.isEverybodyReady()) return false;
    isComplete_ = members().size() >= members_ && std::ranges::all_of(members(), &TeamMember::isReady);
    set(false);
    return true;
  }
  bool isComplete() const { return isComplete_; }  // nobody stayed behind then, or had left meanwhile

 private:
  static const std::vector<TeamMember>& members() { return TeamSystem::getInstance().getTeamInfo(); }
  size_t members_ = 0;  // when it was held up; 0: nothing is
  bool isComplete_ = false;
};
