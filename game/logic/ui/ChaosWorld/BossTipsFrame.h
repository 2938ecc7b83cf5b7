#pragma once

#include "game/logic/activity/BrokenHistory.h"

// What is said of a leader of robbers, and what he leaves there.
void showBossTipsFrame(const RobberChoice& where, int boss);
