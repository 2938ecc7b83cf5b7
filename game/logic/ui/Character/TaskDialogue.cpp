/*
 * Meets each request to talk with tellNotOpen(), whichever NPC is meant.
 */
#include "game/logic/ui/Character/TaskDialogue.h"

#include "game/logic/ui/kit/MenuButton.h"

void talkWithNpc(int64_t) { tellNotOpen(); }
