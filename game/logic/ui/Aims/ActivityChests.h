#pragma once

#include <vector>

#include "launch/ui/ui_util.h"

// The chests for the activity points of a day, along a bar that fills from one to the next.
class ActivityChests : public Control {
 public:
  explicit ActivityChests(std::string name);
  void updateDailyFinish();

 private:
  void onClickBox(const GuiArgs& args);
  ElemList elems_;
};

// How far the bar is filled, from 0 to 1: every chest stands at the end of its own stretch of it.
float chestProgress(const std::vector<int>& thresholds, int points);
