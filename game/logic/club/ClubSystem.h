#pragma once

#include <string>
#include <vector>

#include "launch/framework/class.h"

struct ClubEffect {
  std::string name;
  int percent = 0;
};

// The hero's legion.
class ClubSystem : public Singleton<ClubSystem> {
 public:
  const std::vector<ClubEffect>& getFactionBuildBattleEffect() const { return effects_; }  // what its buildings give
  void receive(std::vector<ClubEffect> effects) { effects_ = std::move(effects); }

 private:
  std::vector<ClubEffect> effects_;
};
