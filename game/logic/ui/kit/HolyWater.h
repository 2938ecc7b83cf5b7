#pragma once

#include "game/logic/ui/kit/ItemIcon.h"
#include "launch/ui/Elem.h"
#include "launch/ui/ui_util.h"

// Adds a holy water to a roll when the player ticks it. Without any, the tick tells where to get some. 200 x 125.
class HolyWater : public Control {
 public:
  explicit HolyWater(std::string name);
  void show(int entry);
  void untick();
  void setTick(const char* off, const char* on);  // two pictures in place of the box
  int64_t chosen() const;                         // the one to use; 0 without the tick
  CostTile& icon() const { return elems_.get<CostTile>("shengshui_image"); }

 private:
  void onClickHolyBlock();
  void showTick();
  ElemList elems_;
  int entry_ = 0;
  const char *off_ = "", *on_ = "";
};
