#pragma once

#include "game/logic/ui/kit/RecordList.h"
#include "game/net/Recharge.h"

// The pets that are easier to find for a while, side by side: how much less each costs. A touch shows its card.
class CalledPets : public Control {
 public:
  struct Shape {
    Size cell{139, 162};
    float gap = 10;
    Rect head{20, 40, 100, 100};
  };
  explicit CalledPets(std::string name) : CalledPets(std::move(name), Shape{}) {}
  CalledPets(std::string name, Shape shape);
  void refresh();

 protected:
  void placed() override { refresh(); }

 private:
  Shape shape_;
  Scroll& strip_;
  RecordList<RechargeOffer::Pet> pets_;
};

const RechargeOffer* petCall();  // nothing while none are called
bool maySeekCalledPets();
void seekCalledPets();  // asks for the way to where they are found; the player is told why there is none
