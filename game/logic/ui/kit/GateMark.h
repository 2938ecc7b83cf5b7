#pragma once

#include <string_view>

#include "engine/gui/Control.h"

// From when on a feature is open, on the picture of its button, so that nobody has to touch each grey one to learn it.
void showGate(engine::Control& button, std::string_view function);
