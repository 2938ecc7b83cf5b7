#pragma once

#include "engine/gui/Control.h"

// The emotes to choose from, at a place of the screen, opened out of the control that was touched. A touch on that one
// closes them again. The chosen one's key makes the emote of a line: "#12".
void showChatInsertFaceFrame(engine::Control& source, engine::Point at, engine::Handler<int> picked);
