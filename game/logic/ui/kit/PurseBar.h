#pragma once

#include "launch/ui/ui_util.h"

// What the hero owns: stamina, coins, diamonds. A tap leads to more. 400 x 44.
class PurseBar : public Control {
 public:
  static constexpr float BELOW_NOTICE = 58;  // on the map: so much lower, while one crosses
  explicit PurseBar(std::string name);
  void refresh();

 private:
  ElemList elems_;
};
