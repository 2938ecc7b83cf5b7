#pragma once

#include "launch/framework/EventManager.h"

// The releases of touches anywhere on the screen, in design coordinates.
inline constexpr Event<Point> ROOTWINDOW_MOUSE_UP{"ROOTWINDOW_MOUSE_UP"};
// The player comes back to the game from something else on his device.
inline constexpr Event<NoArgs> GAME_RESUME{"GAME_RESUME"};
