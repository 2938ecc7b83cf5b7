#include "game/logic/ui/EquipMake/EquipAddStarFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showEquipAddStarFrame(const Item&) { tellNotOpen(); }
