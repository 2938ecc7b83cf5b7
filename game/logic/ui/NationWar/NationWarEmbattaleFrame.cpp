#include "game/logic/ui/NationWar/NationWarEmbattaleFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void openEmbattleFrame(engine::Handler<const WarOrder&>, engine::Handler<>) { tellNotOpen(); }
