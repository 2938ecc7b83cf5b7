#pragma once

#include "game/net/Map.h"

void setWindowInfo(const MapPerson& player);  // the menu of another player on the hero's map
