#include "game/logic/ui/EquipMake/EquipJinShengFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showEquipJinShengFrame(const Item&) { tellNotOpen(); }
