#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "launch/framework/class.h"

struct TeamMember {
  int64_t id = 0;
  std::string name;
  int level = 1, model = 0;
  bool captain = false, ready = false;
};

// The team that the hero goes about with; empty when there is none.
class TeamSystem : public Singleton<TeamSystem> {
 public:
  bool isHaveTeam() const { return !members_.empty(); }
  bool isCaptain() const { return captain_; }
  const std::vector<TeamMember>& getTeamInfo() const { return members_; }
  void receive(std::vector<TeamMember> members, bool captain) {
    members_ = std::move(members);
    captain_ = captain;
  }

 private:
  std::vector<TeamMember> members_;
  bool captain_ = false;
};
