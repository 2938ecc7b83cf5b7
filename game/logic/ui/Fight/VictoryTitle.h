#pragma once

#include "launch/ui/ui_util.h"

// The head of a victory, with the stars of a stage.
class VictoryTitle : public Control {
 public:
  explicit VictoryTitle(std::string name);
  void show(int stars);

 private:
  void onAnimFinish(int number);
  ElemList elems_;
};

// The hero's place in the arena, and the points that he has won there.
class RankPanel : public Control {
 public:
  explicit RankPanel(std::string name);
  void show(int rank, int points);

 private:
  ElemList elems_;
};
