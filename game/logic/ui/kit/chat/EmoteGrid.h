#pragma once

#include "engine/gui/Controls.h"

using namespace engine;

struct EmoteGrid {
  float cell, step;  // from one cell to the next
  Point first;
};

inline constexpr auto EMOTE_MARK = "face_mark";  // a window hides it as it opens

// All emotes in rows of nine, moving. A tap gives the key of one: 12 for "#12". Returns where the last row ends.
float createEmotes(Control& parent, EmoteGrid grid, Handler<int> picked);
