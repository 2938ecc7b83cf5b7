#pragma once

#include <string_view>
#include <vector>

namespace wnd {

// Where an item can be got, with a way there. After a jump the windows named in `showAgain` come back in their order.
struct FunTipsFrame {
  virtual void SHOW_Action(int entry, const std::vector<std::string_view>& showAgain) = 0;
};

}  // namespace wnd

// Opens it. Of the windows that may come back only those that are shown now will.
void showHowToGet(int entry, const std::vector<std::string_view>& showAgain = {});
