#pragma once

#include <string>

#include "engine/core/Handler.h"

// Opens a chapter: its gate, with two lines of title, through which the player goes. The end follows also when
// something else hides it.
void showArchedDoorFrame(std::string title1, std::string title2, engine::Handler<> end);
