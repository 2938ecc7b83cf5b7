#include "game/logic/ui/Fairy/FairyPearlFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showFairyPearlFrame() { tellNotOpen(); }
