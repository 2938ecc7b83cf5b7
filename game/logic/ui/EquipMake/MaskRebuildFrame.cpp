#include "game/logic/ui/EquipMake/MaskRebuildFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showMaskRebuildFrame(const Item&) { tellNotOpen(); }
