#pragma once

#include <vector>

#include "game/logic/role/Hero.h"
#include "game/net/CombatTeam.h"
#include "launch/framework/EventManager.h"
#include "rules/Bonds.h"

inline constexpr Event<NoArgs> QUERY_TEAM_LIST{"QUERY_TEAM_LIST"}, QUERY_APPLY_LIST{"QUERY_APPLY_LIST"},
    QUERY_MEMBER_LIST{"QUERY_MEMBER_LIST"}, VIP_TEAM_INFO_UPDATE{"VIP_TEAM_INFO_UPDATE"};

inline constexpr HeroProperty<int64_t> HERO_COMBAT_TEAM{"corpsId"};  // 0: he is in none
inline constexpr auto COMBAT_TEAM_APPLY_TIPS = "combaTeamApply";

// The hero's combat team, those that he could join, and who would join his.
class CombatTeam : public OfAccount<CombatTeam> {
 public:
  const std::vector<CombatTeamRecord>& getTeamList() const { return teams_; }
  const std::vector<PersonRecord>& getApplyList() const { return applies_; }
  const std::string& getTeamName() const { return own_.teamName; }
  const std::vector<CombatTeamMember>& getCombatTeamInfo() const { return own_.memberList; }  // the leader first
  bool isLeader() const;                                                                      // the hero is
  bool takesIn() const;               // the hero leads it, for all that is known, and somebody else finds room
  int friendShip() const;             // what the members' bonds add up to
  const BondSkill* vipSkill() const;  // that a full team has; nothing: none

  void receive(const G2C_COMBATTEAM_ALL& message);
  void receive(const G2C_COMBATTEAM_MEMBERS& message);
  void receive(const G2C_COMBATTEAM_APPLY_LIST& message);

 private:
  std::vector<CombatTeamRecord> teams_;
  std::vector<PersonRecord> applies_;
  G2C_COMBATTEAM_MEMBERS own_;
};
