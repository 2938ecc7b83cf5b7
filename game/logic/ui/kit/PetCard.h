#pragma once

#include "game/net/Pet.h"
#include "launch/ui/ui_util.h"

// A pet of somebody: its figure, and beside it its name, its stars and what it is worth. One of level 0 is only a kind
// of pet. A star that is woken while the player looks is celebrated. 560 x 210.
class PetCard : public Control {
 public:
  explicit PetCard(std::string name);
  void show(const PetRecord& pet);

 private:
  void celebrate(int star);
  ElemList elems_;
  int entry_ = 0, star_ = 0;  // what is shown
};
