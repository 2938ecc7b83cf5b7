#pragma once

#include "engine/core/Handler.h"

// The screen turns black; what follows happens behind that, and then it clears.
void showFullBalckFrame(int milliseconds, engine::Handler<> then);
void fastFinishAlphaChange();  // black at once, or clear when it was black already
