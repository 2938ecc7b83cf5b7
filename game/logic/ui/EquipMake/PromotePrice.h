#pragma once

#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/net/Equip.h"

// A promotion takes legend powder or materials, as the player ticks. 430 x 210.
class PromotePrice : public Control {
 public:
  explicit PromotePrice(std::string name);
  void refresh();
  void reset();  // back to powder
  PromotePayment payment() const;
  bool canBePaid() const;  // else it leads to more powder; of materials it only tells that they are short
  bool isNamed = false;    // its materials bear their names
  std::optional<std::vector<std::string>> back;  // the windows that return from there; else all that are shown then

 private:
  ElemList elems_;
};
