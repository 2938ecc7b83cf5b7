#include "game/logic/ui/EquipMake/EquipResetAttributeFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showEquipResetAttributeFrame(const Item&) { tellNotOpen(); }
