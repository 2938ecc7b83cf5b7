#include "game/logic/ui/Deal/AuctionHouseFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showAuctionHouseFrame() { tellNotOpen(); }
