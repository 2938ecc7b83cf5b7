#pragma once

#include "game/logic/activity/GlobalNationWar.h"

void showNationPoint(const WarPoint& point);  // as soon as the server has told of it
