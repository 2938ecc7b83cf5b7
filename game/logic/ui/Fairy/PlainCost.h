#pragma once

#include "game/logic/ui/kit/ItemIcon.h"

// A price in the frame of a plain item, whatever its own quality.
class PlainCost final : public CostTile {
 public:
  explicit PlainCost(std::string name) : CostTile(std::move(name)) { plainFrame = "kuang_1"; }
};
