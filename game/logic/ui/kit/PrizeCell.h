#pragma once

#include "game/logic/ui/kit/PrizeSlot.h"

// A prize with its name: an item as its picture; coins, diamonds or whatever else as a line.
class PrizeCell : public Control {
 public:
  static constexpr float GAP = 10;  // in a row: there is air around the picture
  explicit PrizeCell(std::string name);
  void show(const Prize& prize);
  void say(const std::string& line);
  const char *lineFont = "ht_20_cc_stroke", *lineColour = "white";

 protected:
  void placed() override;

 private:
  PrizeSlot& item_;
  RichDisplayer& line_;
};
