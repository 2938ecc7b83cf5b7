#pragma once

#include <string>

#include "engine/gui/Control.h"

// The tip bubble: a title and a text above the control that was touched, or below it where there is no room.
void showCommonTipsFrame(std::string title, std::string content, engine::Control& anchor);
