#include "game/logic/ui/Gem/EquipAddGemFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showEquipAddGemFrame(const Item&) { tellNotOpen(); }
