#pragma once

#include <vector>

#include "game/logic/ui/kit/PrizeSlot.h"
#include "game/net/Fight.h"
#include "launch/ui/ui_util.h"

// The eight slots with what a battle gave. The star tray keeps the last one for the prize of the stars, or the chest.
class PrizeTray : public Control {
 public:
  explicit PrizeTray(std::string name);
  void take(const FightResult& result);             // everything is hidden until the calls below
  static int specialOf(const FightResult& result);  // the star prize or the chest; 0: none

  bool isSpecial() const { return name() == "specItem"; }        // the star tray
  const std::vector<size_t>& filled() const { return filled_; }  // numbers of the slots that hold something, from 1
  PrizeSlot& slot(size_t number) const;
  void drawPrizes();
  void showAll();

 private:
  void placeStars(int stars);

  ElemList elems_;
  FightResult result_;
  std::vector<size_t> filled_;
};
