#include "game/logic/ui/kit/Busy.h"

#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/WngMrg.h"

bool isPlayerBusy() { return WngMrg::getInstance().shownInFront() || isPlayerAsked(); }
