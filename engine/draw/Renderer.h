#pragma once

#include "engine/draw/DrawList.h"
#include "engine/draw/Pictures.h"

namespace engine {

// Draws the list with the processor alone: needs neither display nor graphics driver. `scale` is device pixels per
// design unit.
void render(const DrawList& list, const Pictures& pictures, Bitmap& target, float scale = 1, Point origin = {});

}  // namespace engine
