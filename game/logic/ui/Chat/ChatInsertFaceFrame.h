#pragma once

#include <optional>

#include "engine/gui/Control.h"

// The emotes to choose from, at a place of the screen or where they were last. They are there at once, or grow out of
// the button that the chat of the channels has for them. The chosen one's key makes the emote of a line: "#12".
void showChatInsertFaceFrame(bool grows, std::optional<engine::Point> at, engine::Handler<int> picked);
