/*
 * Answers any request, whatever its key, with the not-open notice.
 */
#include "game/logic/ui/Activity/AllActivityFrame.h"

#include "game/logic/ui/kit/MenuButton.h"

void showAllActivityFrame(const std::string&) { tellNotOpen(); }
