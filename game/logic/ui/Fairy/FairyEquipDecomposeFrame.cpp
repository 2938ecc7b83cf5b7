#include "game/logic/ui/Fairy/FairyEquipDecomposeFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showFairyEquipDecomposeFrame(MagicKind) { tellNotOpen(); }
