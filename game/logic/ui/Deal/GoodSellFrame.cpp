#include "game/logic/ui/Deal/GoodSellFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showGoodSellFrame() { tellNotOpen(); }
void sellAtMarket(const Item&) { tellNotOpen(); }
