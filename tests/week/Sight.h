#pragma once

#include "story/Player.h"

// What a player sees of the window in front.
bool saysNothing(const story::Player& player);    // but its title, and what its pictures say
bool showsShortage(const story::Player& player);  // a price in red
