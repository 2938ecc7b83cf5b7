#include "game/logic/ui/Chat/ItemSelectFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showItemSelectFrame(engine::Handler<const ChatLink&>) { tellNotOpen(); }
