#pragma once

#include "game/logic/item/ItemSystem.h"

// The tip of an item beside the point that was touched.
void showItemHint(const Item& item, Point at);
