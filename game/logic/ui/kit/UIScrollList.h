#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "engine/gui/Controls.h"
#include "launch/framework/Timer.h"
#include "launch/ui/ui_util.h"

constexpr std::string_view NOTHING_YET = "BEIBAO_HIMI5";

struct ListShape {
  Size row;
  float gap = 6;            // between two lines
  float below = 0;          // room behind the last line of a list that scrolls
  int inLine = 1;           // cells side by side, or below one another in a list that scrolls sideways
  bool across = false;      // scrolls sideways
  bool centred = false;     // in the middle of a wider place, the bar beside it
  bool hasBar = true;       // while it is longer than its place
  bool ownHeights = false;  // a row is as high as filling it has made it
  bool talks = false;       // more lines come below: nobody sits there
  bool hasGuest = true;     // who sits where the rows leave room
  // Tells the height of every row of a list that is too long to fill them all.
  std::function<float(int number)> height = {};
  std::string_view none = {};  // the text that an empty list shows
};

// The rows of a list in a scroll widget. A row is made when its record first comes into view and filled anew at every
// refresh; surplus rows hide. RecordList is how windows use it.
class UIScrollList {
 public:
  using Build = std::function<void(Control& row, ElemList& elems, int number)>;
  using Fill = std::function<void(ElemList& elems, int number)>;

  void create(Scroll& scroll, ListShape shape, Build build, Fill fill);
  // Fills the rows again; the list stays where it was scrolled to. An empty one says so only once the server has told.
  void refreshScroll(int count, bool isTold = true);
  // From the top, one row sliding in after the other, when a refresh next brings some. A scroll ends it.
  void reveal() { reveals_ = true; }
  void stop();
  void turnTo(int number);             // that row stands at the top, as far as the list goes
  Control* getItemWindow(int number);  // made when it is not there yet; nothing outside the list

 private:
  struct Row {
    Ref<Control> control;
    ElemList elems;
    bool filled = false;
  };
  float pitch() const { return (shape_.across ? shape_.row.w : shape_.row.h) + shape_.gap; }
  float seen() const { return shape_.across ? scroll_->w() : scroll_->h(); }
  float startOf(int number) const;  // along the way that the list scrolls
  void stack();
  void showVisible(bool fills = true);  // while it is hidden, what it lists may have gone
  void showRow(int number);
  void startReveal();
  void revealNext();

  Ref<Scroll> scroll_;
  Ref<RichDisplayer> none_;
  ListShape shape_;
  int count_ = 0, revealed_ = -1;  // -1: all may be seen
  bool reveals_ = false;
  Build build_;
  Fill fill_;
  std::vector<Row> rows_;
  std::vector<float> starts_;  // of rows with heights of their own, and the end of the last
  TimerOwner reveal_;
};
