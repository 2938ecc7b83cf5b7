#pragma once

#include <string>
#include <vector>

#include "game/logic/ui/WngMrg.h"

// Those of the named windows that are shown: they come back from a way to what is lacking, and no others that have led
// here.
inline std::vector<std::string> shownOf(std::vector<std::string> windows) {
  std::erase_if(windows, [](const std::string& window) { return !WngMrg::getInstance().isVisible(window); });
  return windows;
}
