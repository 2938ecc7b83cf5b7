#pragma once

#include "game/logic/ui/kit/NumberBox.h"

// A place in a ranking: a medal for each of the best three, and the number of any other.
// 0 is no place. 66 x 66.
class RankMark : public Control {
 public:
  explicit RankMark(std::string name) : Control(std::move(name)), digits_(add<Control>("digits")) {
    addDraw(Draw::Kind::WidgetImage);
    setTouches(TOUCH_NONE);
  }
  void show(int rank) {
    constexpr const char* MEDALS[] = {"jin", "yin", "tong"};
    const bool hasMedal = rank > 0 && size_t(rank) <= std::size(MEDALS);
    setImage(hasMedal ? MEDALS[rank - 1] : "");
    digits_.setVisible(rank && !hasMedal);
    digits_.setSize(w(), h());
    drawNumberInMiddle(digits_, "num5_", rank);
  }

 private:
  Control& digits_;
};
