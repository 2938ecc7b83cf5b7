#include "game/logic/ui/Deal/BlackMarketFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showBlackMarketFrame() { tellNotOpen(); }
