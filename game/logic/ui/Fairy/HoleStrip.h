#pragma once

#include <functional>

#include "game/logic/fairy/FairySystem.h"
#include "launch/ui/ui_util.h"

// The holes that hold skills, side by side. A long press tells what the skill does, and a tap then does nothing.
class HoleStrip : public Control {
 public:
  explicit HoleStrip(std::string name);
  void show(const FairySkills& skills);
  void mark(int hole, bool selected);
  void invite(int hole);  // a light plays on the one that can be opened next; 0: on none
  std::function<void(int hole)> tapped;

 private:
  void explain(int hole);
  ElemList elems_;
  std::vector<int> shown_;  // the skills by hole
  int invited_ = 0;
};
