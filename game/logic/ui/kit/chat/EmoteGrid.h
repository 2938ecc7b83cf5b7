#pragma once

#include "engine/gui/Controls.h"

using namespace engine;

struct EmoteGrid {
  std::string name = "face_";  // of a cell, with the key of its emote behind it
  Size cell;
  float step;  // from one cell to the next
  Point first;
  std::string line = {};  // a picture that runs across below each row
  bool marks = false;     // the one that was touched last; a window takes the mark away as it closes
};

inline constexpr auto EMOTE_MARK = "face_mark";

// All emotes in rows of nine, moving. A tap gives the key of one: 12 for "#12".
void createEmotes(Control& parent, EmoteGrid grid, Handler<int> picked);
