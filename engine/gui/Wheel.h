#pragma once

#include "engine/gui/Gui.h"

namespace engine {

// The mouse wheel moves the innermost list or long text there, by so many notches downwards.
void turnWheel(Gui& gui, Point at, float notches);

}  // namespace engine
