#include "game/logic/ui/Chat/ChatInsertFaceFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showChatInsertFaceFrame(engine::Control&, engine::Point, engine::Handler<int>) { tellNotOpen(); }
