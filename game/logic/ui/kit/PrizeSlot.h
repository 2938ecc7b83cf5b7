#pragma once

#include "game/logic/ui/kit/ItemIcon.h"

// Something won: its picture, its count and its name below. It may light up before it shows what it holds. A tap tells
// about the hero's own item of that kind, if there is one.
class PrizeSlot : public ItemIcon {
 public:
  explicit PrizeSlot(std::string name);
  void empty();
  void hold(int entry, int count = 1, int quality = 0);  // the count waits for showCount
  void showCount();
  void glow(bool on) { glow_.setVisible(on); }
  bool isPromised = false;  // not won yet: a tap tells about its kind alone

 protected:
  void placed() override;
  void tapped(Point at) override;

 private:
  int held_ = 0, quality_ = 0;  // how many, and how good: 0 for its usual quality
  Label &glow_, &name_;
};
