#pragma once

#include <string>

// The hero walks up to what awaits him: a "lamp", or the figure of who has the "question", the "player" or "monster".
// A scene that plays already goes on.
void showBTAnimFrame(const std::string& kind, int hero, int other = 0);
