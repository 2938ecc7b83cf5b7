#include "game/logic/ui/Gem/ElemGemInfoFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showElemGemInfoFrame(int, int, int) { tellNotOpen(); }
