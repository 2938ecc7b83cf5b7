#pragma once

#include "game/logic/activity/BrokenHistory.h"

// The rooms of an area. From here the hero goes in; where there is one room alone, at once. Unless his lineup was
// chosen before, he chooses it then.
void showBrokenHistroyActivityListFrame(const RobberChoice& choice, bool hasLineup = false);
