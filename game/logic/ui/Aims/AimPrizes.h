#pragma once

#include <string>
#include <vector>

#include "engine/gui/Control.h"
#include "game/net/Aims.h"

using namespace engine;

// What an aim gives, side by side: items with their names, coins and diamonds as a line of their own.
class AimPrizes : public Control {
 public:
  using Control::Control;
  static constexpr float CELL = 100;
  // As many as fit. The last cell that is still free may hold a line besides.
  void show(const std::vector<AimPrize>& prizes, const std::string& more = {});

 private:
  Control& cell(size_t number);
};
