#pragma once

#include <map>
#include <vector>

#include "game/logic/role/Account.h"
#include "game/net/Formation.h"
#include "launch/framework/EventManager.h"
#include "rules/FormationConfig.h"

inline constexpr Event<NoArgs> FORMATION_INFO{"FORMATION_INFO"}, FORMATION_UNLOCK_SUCCESS{"FORMATION_UNLOCK_SUCCESS"},
    FORMATION_UPDATE_SUCCESS{"FORMATION_UPDATE_SUCCESS"};

inline constexpr auto FORMATION_TIPS = "lineupFormation";  // the red dot while he could fight in one or in a better one

// The war formations, how far the hero has come with each, and the one that the hero fights in.
class FormationSystem : public OfAccount<FormationSystem> {
 public:
  FormationSystem();
  std::vector<int> types() const;                            // in the order of the list
  const WarFormation* formation(int type, int level) const;  // nothing above the highest level
  const FormationState* getFormationInfo(int type) const;    // nothing before the server has answered
  int formationUsed() const { return info_.formationUsed; }  // 0: none
  bool mayBegin(int type) const;  // while he uses none: with this one, which he knows, or can learn as his first
  bool mayRaise(int type) const;  // the one in use: he has what its next level takes
  void setFormationInfo(G2C_WAR_FORMATION_INFO info);

 private:
  bool canStep(const FormationState& from) const;

  std::map<int, std::map<int, WarFormation>> config_;
  G2C_WAR_FORMATION_INFO info_;
};
