#pragma once

#include <functional>
#include <vector>

#include "engine/gui/Controls.h"
#include "game/logic/ui/BaseWnd.h"
#include "launch/framework/Timer.h"

// The rows of a list in a scroll widget. A row is made when its record first comes into view and filled anew at every
// refresh; surplus rows hide. A row's handlers ask for the record that it shows now: nobody reads numbers out of names.
class UIScrollList {
 public:
  using Build = std::function<void(Control& row, ElemList& elems, int number)>;
  using Fill = std::function<void(ElemList& elems, int number)>;

  void create(Scroll& scroll, Size row, float pitch, Build build, Fill fill, int columns = 1);
  void refreshScroll(int count);  // in place: the list keeps its offset
  void reveal();                  // from the top, one row sliding in after the other; a scroll ends it
  void stop();
  int count() const { return count_; }
  Control* getItemWindow(int number);  // made when it is not there yet; nothing outside the list

 private:
  struct Row {
    Ref<Control> control;
    ElemList elems;
    bool filled = false;
  };
  void showVisible();
  void showRow(int number);
  void revealNext();

  Ref<Scroll> scroll_;
  Size size_;
  float pitch_ = 0;
  int columns_ = 1, count_ = 0, revealed_ = -1;  // -1: all may be seen
  Build build_;
  Fill fill_;
  std::vector<Row> rows_;
  TimerOwner reveal_;
};
