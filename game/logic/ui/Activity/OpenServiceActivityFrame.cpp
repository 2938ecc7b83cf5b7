/*
 * Answers any request, whatever its number, with the not-open notice.
 */
#include "game/logic/ui/Activity/OpenServiceActivityFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showOpenServiceActivityFrame(int) { tellNotOpen(); }
