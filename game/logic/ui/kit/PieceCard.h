#pragma once

#include "game/logic/item/ItemSystem.h"
#include "launch/ui/ui_util.h"

// A piece as the workshop shows it: its icon with its stars, its name, its level, its slot and its base value.
// 560 x 120.
class PieceCard : public Control {
 public:
  explicit PieceCard(std::string name);
  void show(const Item& piece);
  void showStars(int stars);  // also none
  void hideStars();           // until another piece is shown: words beside it tell
  void showAsNext();          // what the piece beside it will be
  void celebrate();           // it has grown
  bool marksSlot = true;

 private:
  ElemList elems_;
};
