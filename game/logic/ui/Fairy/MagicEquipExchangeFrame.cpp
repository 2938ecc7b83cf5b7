#include "game/logic/ui/Fairy/MagicEquipExchangeFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showMagicEquipExchangeFrame(MagicKind) { tellNotOpen(); }
