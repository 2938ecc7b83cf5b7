#pragma once

#include <functional>

#include "game/logic/fairy/FairySystem.h"
#include "launch/ui/ui_util.h"
#include "rules/ItemConfig.h"

// What a companion wears, side by side. An empty slot may tell whether something in the bag fits it.
class GearSlots : public Control {
 public:
  explicit GearSlots(std::string name);
  void show(const FairyRecord& fairy, bool tellsWhatFits);
  std::function<void(opItemType slot)> tapped;

 private:
  ElemList elems_;
};
