#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/gui/Controls.h"

namespace story {

// What a player reads on the screen, and what he means by a name.

std::string textOf(const engine::Control& control);                         // of an icon, the name of what it shows
std::map<std::string, std::string> textsOf(const engine::Control& window);  // all that is shown there, by control
// The names of a frame and of what lies in it, with "/" between them. A row of a list also answers to whatever can be
// read in it.
std::vector<engine::Control*> controlsCalled(const engine::Control& root, const std::string& path);

}  // namespace story
