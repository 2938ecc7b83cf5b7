#pragma once

#include "game/logic/strength/Strength.h"
#include "launch/ui/ui_util.h"

// How strong somebody is, in a line that can be touched to learn more. 610 x 55.
class EvaluateStrip : public Button {
 public:
  explicit EvaluateStrip(std::string name);
  void show(int64_t force, const Forces& scores, const Forces& maximum);

 private:
  ElemList elems_;
};
