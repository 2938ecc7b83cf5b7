#pragma once

#include "launch/ui/ui_util.h"

// How two sides stand against each other: the own part comes from the left, and a mark shows where they meet.
class SidesBar : public Control {
 public:
  explicit SidesBar(std::string name);
  void show(int own, int other);

 private:
  Control &other_, &own_, &mark_;
};

// The same at the lower edge of a battlefield's map, with both emblems and what time is left. 640 x 124.
class SidesBoard : public Control {
 public:
  struct Side {
    int icon = 0;
    std::string name;
    int score = 0;
  };
  explicit SidesBoard(std::string name) : Control(std::move(name)) {}
  void show(const Side& own, const Side& other);
  void showTime(const std::string& time);

 private:
  void placed() override;
  ElemList elems_;
};
