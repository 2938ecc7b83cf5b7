#pragma once

#include "game/net/NationMap.h"

// Has the player choose where an attack on a point of the world begins. Who only joins his own there has to go at once.
void showNationStarts(const WarPoint& aim, bool limitPlatform = false);
