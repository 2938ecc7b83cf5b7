#include "game/logic/ui/Friend/PlayerInfoFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showPlayerInfoFrame(int64_t) { tellNotOpen(); }
