#pragma once

#include "engine/draw/Pictures.h"
#include "engine/gui/Control.h"
#include "engine/text/Fonts.h"

namespace engine {

// How pictures are laid over an area, as sprites.
// Corners are kept, the rest is stretched.
void nineSlice(std::vector<Sprite>& to, Region picture, Rect area, Colour colour, bool mirrored = false,
               bool flipped = false);
// Only what can be seen of the area: a host decides how large it is, and the picture.
void tile(std::vector<Sprite>& to, Region picture, Rect area, Rect seen, Colour colour);
void plainImage(std::vector<Sprite>& to, Region picture, const Draw& draw, Rect area);
void digits(std::vector<Sprite>& to, Pictures& pictures, Fonts& fonts, const Draw& draw, Rect area);  // centred
Size digitsSize(const Pictures& pictures, Fonts& fonts, const Draw& draw);
void rectangle(std::vector<Sprite>& to, Pictures& pictures, const Draw& draw, Rect area);

}  // namespace engine
