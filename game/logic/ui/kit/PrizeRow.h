#pragma once

#include <string>

#include "game/logic/ui/kit/ItemIcon.h"
#include "game/net/Prize.h"

// Prizes side by side, each with its count.
class PrizeRow : public Control {
 public:
  using Control::Control;
  void show(const std::vector<Prize>& prizes);
};
