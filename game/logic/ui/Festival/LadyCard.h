#pragma once

#include "launch/ui/ui_util.h"

// A lady of the singles' day: her figure, and how much she loves the hero. 140 x 190.
class LadyCard : public Button {
 public:
  explicit LadyCard(std::string name);
  void show(int lady, int love);
  void clear();  // her figure goes until she is shown again
  void setState(bool isChosen, bool isDark);

 private:
  int lady_ = 0;
  ElemList elems_;
};
