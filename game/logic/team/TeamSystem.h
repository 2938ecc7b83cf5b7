#pragma once

#include <vector>

#include "game/net/People.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> TEAM_UPDATE{"TEAM_UPDATE"};

// The team that the hero goes about with.
class TeamSystem : public Singleton<TeamSystem> {
 public:
  bool isHaveTeam() const { return !team_.members.empty(); }
  bool isCaptain() const { return team_.captain; }
  const std::vector<TeamMember>& getTeamInfo() const { return team_.members; }
  void receive(const G2C_TEAM& team);

 private:
  G2C_TEAM team_;
};
