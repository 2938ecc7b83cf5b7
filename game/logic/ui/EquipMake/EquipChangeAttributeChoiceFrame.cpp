#include "game/logic/ui/EquipMake/EquipChangeAttributeChoiceFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showEquipChangeAttributeChoiceFrame(const Item&) { tellNotOpen(); }
