#pragma once

#include <vector>

namespace wnd {

// What the pets wear. The pets of the array come first: a lineup's or its reserves', 0 for an empty place; the current
// lineup when it holds none. It only stores them: the caller shows the window.
struct GemPetArrayFrame {
  virtual void setArray(const std::vector<int>& pets) = 0;
};

}  // namespace wnd

void showPetGear(const std::vector<int>& pets);
