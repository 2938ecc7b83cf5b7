#pragma once

#include "game/net/Chat.h"
#include "launch/ui/ui_util.h"

// What was said last, in the bubble of whoever said it: for the row of a talk or of a group, 600 x 110.
ElemTable lastLine();
void showLastLine(ElemList& row, const std::vector<ChatLine>& lines);
