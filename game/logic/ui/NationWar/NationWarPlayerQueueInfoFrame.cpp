#include "game/logic/ui/NationWar/NationWarPlayerQueueInfoFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showNationWarQueue(const WarQueue&, WarQueueActions) { tellNotOpen(); }
