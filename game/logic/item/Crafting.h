#pragma once

#include "game/logic/item/ItemSystem.h"

// Some things are made of others that lie in the bag: a star stone of twenty splinters.
int neededToCompose(const Item& parts);  // of them, for one; 0 when nothing is made of them
Item* partsOf(int entry);                // in the bag, and enough for one; nothing: there are too few
int withinReach(int entry);              // how many he has, with all that he could make
