#include "game/logic/ui/Friend/PlayerInfoFrame.h"

#include "game/logic/ui/HomePage/HomePage.h"

// His home page stands in until the players' cards are open.
void showPlayerInfoFrame(int64_t roleId) { showHomePage(roleId); }
