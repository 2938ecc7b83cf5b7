#include "game/logic/ui/EquipMake/EquipPromoteFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showEquipPromoteFrame(const Item&) { tellNotOpen(); }
