#include "game/logic/ui/Pet/AbilityInfoFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showAbilityInfoFrame(int) { tellNotOpen(); }
