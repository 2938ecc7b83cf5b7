#include "game/logic/ui/Pet/ImmolationFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showImmolationFrame(int) { tellNotOpen(); }
