#pragma once

#include <string>
#include <vector>

#include "engine/gui/Controls.h"

using namespace engine;

// A small button of a lineup screen: a picture with its title below.
struct ToolButton {
  std::string name, image;
  const char* titleKey;
  Point at;
};
Button& addToolButton(Control& window, const ToolButton& tool, Handler<> press);

void showPetGear(const std::vector<int>& pets);  // what these pets wear
