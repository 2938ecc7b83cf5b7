#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

struct PetCell {
  int pet = 0;
  bool chosen = false, grey = false;
  bool news = false;                   // a red dot
  std::string caption;                 // across the icon; without one it tells the level of a pet of the hero's
  std::optional<std::string> refusal;  // the pet cannot be picked; a tap tells why, when there is a reason
};

// Rows of five pet icons to pick from.
class PetGrid {
 public:
  // Both are called with the pet; `details` gives each cell a button that asks for more.
  void create(Scroll& scroll, Handler<int> picked, Handler<int> details = {});
  void show(std::vector<PetCell> cells);
  UIPetIconBox* icon(int pet);  // nothing for a pet that is not listed
  void bringIntoView(int pet);

  float line = 112;  // how far apart they stand, before it is created
  float least = 0;   // that it scrolls over, where that is more than its place

 private:
  void press(const PetCell& cell);
  int numberOf(int pet) const;  // that of no cell, for a pet that is not listed
  Ref<Scroll> scroll_;
  RecordList<PetCell> cells_;
  Handler<int> picked_;
};
