#pragma once

#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/net/Equip.h"

// A promotion takes legend powder or materials, as the player ticks, which raises CheckChange. 430 x 210.
class PromotePrice : public Control {
 public:
  explicit PromotePrice(std::string name);
  void refresh();
  void reset();  // back to powder
  PromotePayment payment() const;
  bool isEnough() const;                         // the hero has what the chosen payment takes
  const char* refusal() const;                   // that materials are short; for powder a touch leads to more
  bool canBePaid() const;                        // else the player is told, or led to more powder
  bool isNamed = false;                          // its materials bear their names
  std::optional<std::vector<std::string>> back;  // the windows that return from there; else all that are shown then

 private:
  void onPayment() { raise(CHECK_CHANGE); }
  ElemList elems_;
};
