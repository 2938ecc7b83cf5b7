#pragma once

#include <string_view>
#include <vector>

namespace wnd {

// Where an item can be got, with a way there. After a jump the windows named in `showAgain` come back in their order.
struct FunTipsFrame {
  virtual void SHOW_Action(int entry, std::vector<std::string_view> showAgain = {}) = 0;
};

}  // namespace wnd
