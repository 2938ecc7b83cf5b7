#pragma once

#include "engine/gui/Control.h"

// Somebody who lives where the window stands, on an island of his own, where there is room for it: at the lower end of
// what is free within a control, between two heights.
void seatGuest(engine::Control& within, float width, float from, float to);
