#pragma once

#include <string>

namespace wnd {

// A modal popup with a title and a longer text.
struct CharacterTipsFrame {
  virtual void showTips(std::string title, std::string content) = 0;
};

}  // namespace wnd
