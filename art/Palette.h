#pragma once

#include <algorithm>
#include <cmath>
#include <optional>

#include "engine/draw/Motifs.h"

// What the families of motifs share: the colours of this game, and shapes that many of them are made of.
namespace art {

using namespace engine;

constexpr Colour GOLD{232, 190, 96, 255}, DEEP_GOLD{140, 92, 32, 255}, NAVY{38, 46, 74, 255}, NIGHT{18, 22, 40, 255},
    WOOD{126, 78, 40, 255}, CREAM{252, 236, 200, 255}, INK{40, 24, 14, 255}, RED{206, 62, 46, 255};

constexpr float PI = float(M_PI);

std::optional<int> number(const Sketch& s);  // behind its motif, as in "gem 140"
Colour ownColour(const Sketch& s);  // of a thing: that number is its hue in degrees, else it follows from the name
Colour buttonColour(const Sketch& s, Colour idle = {176, 106, 36, 255});  // blue while it is the chosen one of several
void disc(const Sketch& s, Colour colour);
void gem(const Sketch& s, Colour colour);
void write(const Sketch& s, std::string_view text, Rect within);  // as large as it fits in there

}  // namespace art
