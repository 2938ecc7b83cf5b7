#pragma once

#include <optional>

#include "launch/ui/ui_util.h"

// How two sides stand against each other: the first one's part comes from the left, and a mark shows where they meet.
class SidesBar : public Control {
 public:
  explicit SidesBar(std::string name);
  void show(int left, int right, bool ownLeft = true, bool ownRight = false);

 private:
  Control &right_, &left_, &mark_;
};

// The same at the lower edge of a battlefield's map, with both emblems and what time is left. 640 wide,
// and 100 high or more.
class SidesBoard : public Control {
 public:
  struct Side {
    int icon = 0;
    std::string name;
    int score = 0;
    std::optional<bool> own = {};  // else it is the left one
  };
  explicit SidesBoard(std::string name) : Control(std::move(name)) {}
  void show(const Side& left, const Side& right);
  void showTime(const std::string& time);  // may be marked up

 private:
  void placed() override;
  ElemList elems_;
};
