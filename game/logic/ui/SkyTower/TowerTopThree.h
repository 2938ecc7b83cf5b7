#pragma once

#include "game/net/SkyTower.h"
#include "launch/ui/ui_util.h"

// The best climbers among players of the hero's strength, and his own place. 230 x 190.
class TowerTopThree : public Control {
 public:
  explicit TowerTopThree(std::string name);
  void show(const G2C_SKYTOWER_TOP_RANK& rank);

 private:
  ElemList elems_;
};

int64_t lineupForce();  // of the pets that fight in the campaign
