#pragma once

#include "realm/people/People.h"

namespace realm {

// All combat teams: those of the players who live here, and those that heroes have founded.
struct CombatTeams {
  static constexpr auto NAME = "combatTeams";
  struct Member {
    int64_t id = 0;
    int32_t jiban = 0;  // his part in the bond between all members
    FIELDS(id, jiban)
  };
  struct Team {
    int32_t id = 0;
    std::string name;
    std::vector<Member> members;   // the leader first
    std::vector<int64_t> applies;  // who would like to join
    std::vector<int64_t> invited;  // heroes of other accounts
    int64_t nextApply = 0;         // when somebody else would like to join
    FIELDS(id, name, members, applies, invited, nextApply)

    int64_t leader() const { return members.front().id; }
    bool isFull() const;
    Member* member(int64_t player);
  };
  std::vector<Team> teams;
  int32_t lastId = 0;
  FIELDS(teams, lastId)
};

CombatTeams::Team* combatTeamOf(Realm& realm, int64_t player);  // nothing when he is in none

}  // namespace realm
