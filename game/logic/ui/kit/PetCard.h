#pragma once

#include "game/net/Pet.h"
#include "launch/ui/ui_util.h"

// A pet of somebody: its figure, and beside it its name, its stars and what it is worth. One of level 0 is only a kind
// of pet. It cheers when its stars or its level have grown since it was shown. 560 x 210.
class PetCard : public Control {
 public:
  explicit PetCard(std::string name);
  void show(const PetRecord& pet);

 private:
  void cheer();
  ElemList elems_;
  int entry_ = 0, star_ = 0, level_ = 0;  // what is shown
};

// What a pet has learned towards its next level. False when there is none above: then the bar is full.
bool showXp(Control& bar, Control& text, const PetRecord& pet);
