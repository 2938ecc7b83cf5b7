#pragma once

#include "game/net/LegionWar.h"
#include "launch/ui/ui_util.h"

// A part of the tree of a war, from its first round at the left to who has won it, always with as many levels. 600 x
// 640.
class WarTree : public Control {
 public:
  explicit WarTree(std::string name) : Control(std::move(name)) {}
  // `from` is its deepest level, `to` the winner's. Of several groups, `group` counts from 0; all places without one.
  void show(const std::vector<WarPlace>& places, int from, int to, std::optional<int> group = {});

 private:
  void build(int columns);
  ElemList elems_;
  int columns_ = 0;
};
