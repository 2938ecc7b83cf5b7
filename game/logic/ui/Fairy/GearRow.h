#pragma once

#include "game/logic/ui/kit/ItemIcon.h"
#include "launch/ui/ui_util.h"

// A piece of gear in a list: its icon, its name, its level and what it gives. At the right there is room for what the
// list does with it.
inline constexpr Size GEAR_ROW{592, 110};
ElemTable gearRow(Elem special, Size row = GEAR_ROW);
void fillGearRow(ElemList& elems, const Item& piece);
