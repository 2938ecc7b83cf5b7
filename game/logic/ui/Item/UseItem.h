#pragma once

#include "game/logic/item/ItemSystem.h"

// Every way to use an item of the bag. Some ask first, some open a window of their own.
bool canUse(const Item& item);
void useItem(const Item& item);
void useMany(const Item& item);  // in a chosen quantity

int neededToCompose(const Item& item);  // of it, for one result; 0 when nothing is made of it
void composeItem(const Item& item);
