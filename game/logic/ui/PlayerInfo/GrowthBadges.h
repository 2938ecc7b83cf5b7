#pragma once

#include "game/net/Pet.h"
#include "launch/ui/ui_util.h"

// How far a pet has grown, over its stage of 610 x 330: its stars, its awakening, and its bond with the friends that go
// with that.
class GrowthBadges : public Control {
 public:
  explicit GrowthBadges(std::string name);
  void show(const PetRecord& pet);
  void leave();  // until the next show

 private:
  void setPetAwakeProgressBar(float part);
  void refreshCircleFriend(const PetRecord& pet);
  ElemList elems_;
};
