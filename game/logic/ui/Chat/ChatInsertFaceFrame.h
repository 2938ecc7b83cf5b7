#pragma once

#include "engine/gui/Control.h"

// The emotes to choose from, at a place of the screen. They grow out of the source, or are there at once without one.
// The chosen one's key makes the emote of a line: "#12".
void showChatInsertFaceFrame(const engine::Control* source, engine::Point at, engine::Handler<int> picked);
