#include "game/logic/ui/Deal/GoodBuyFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showGoodBuyFrame() { tellNotOpen(); }
void buyAtMarket(int) { tellNotOpen(); }
