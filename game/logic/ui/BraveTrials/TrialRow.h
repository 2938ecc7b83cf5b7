#pragma once

#include <optional>

#include "game/logic/ui/kit/UIPetIconBox.h"
#include "launch/ui/ui_util.h"

// How far somebody has come in the brave trials: his head, and his mark on the way to the boss.
class TrialRow : public Control {
 public:
  explicit TrialRow(std::string name);
  // Who stands before the boss has attempts in place of steps.
  void show(int head, PetIconType type, int step, int revivals, int points, std::optional<int> attempts);

 private:
  ElemList elems_;
  Ref<Draw> bar_;
};
