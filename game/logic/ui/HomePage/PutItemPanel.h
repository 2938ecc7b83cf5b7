#pragma once

#include "launch/ui/ui_util.h"

// Over the scene of the hero's own home page: how many of an item he wants to lay there. 612 x 400.
class PutItemPanel : public Control {
 public:
  explicit PutItemPanel(std::string name);
  void open(int item, int maxCount);
  void closeExitbg();
  void refreshHeld();

 private:
  void showCount();
  void onFangru();
  ElemList elems_;
  int item_ = 0, most_ = 1;
};
