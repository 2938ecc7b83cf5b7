#pragma once

#include "engine/gui/Controls.h"

// Puts emotes, items, pets and what was said last in the current channel into an edit box, and stays open meanwhile.
void showChatInsertFrame(engine::Edit& edit, engine::Handler<> inserted = {});
