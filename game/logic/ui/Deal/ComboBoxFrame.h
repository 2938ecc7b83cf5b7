#pragma once

#include <string>
#include <vector>

#include "engine/core/Handler.h"
#include "engine/draw/Geometry.h"

// A small list at a place of the screen. The callback gets the number of the text touched, from 1; a touch beside the
// list closes it without one. It holds 20 texts at most.
void showComboBoxFrame(engine::Point at, std::vector<std::string> texts, engine::Handler<int> callback);
