#include "game/logic/ui/Fairy/FairyEquipOperateFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showFairyEquipOperateFrame(MagicKind) { tellNotOpen(); }
