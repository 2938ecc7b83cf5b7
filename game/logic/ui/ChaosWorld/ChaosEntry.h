#pragma once

#include "game/logic/activity/BrokenHistory.h"

// What stands between a hero and the world of chaos. Each tells the player, and shows him a way where there is one.
bool isBanished();
bool hasTokens(const RobberChoice& choice);
bool hasLevel(int area);  // his own, and that of his team
