#pragma once

#include "engine/core/Handler.h"
#include "game/logic/chat/ChatLinks.h"

// The player picks a pet or an item of his that others shall see. It comes as the link that a line shows it by.
void showItemSelectFrame(engine::Handler<const ChatLink&> picked);
