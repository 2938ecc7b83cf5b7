#pragma once

#include "game/logic/activity/BrokenHistory.h"

void showBossTipsFrame(const RobberChoice& where, int boss);  // what is said of him, and what he leaves there
