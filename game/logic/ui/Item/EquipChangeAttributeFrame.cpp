/*
 * Whatever work is asked for, the call ends in tellNotOpen().
 */
#include "game/logic/ui/Item/EquipChangeAttributeFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showEquipChangeAttributeFrame(EquipWork) { tellNotOpen(); }
