#pragma once

#include "game/logic/activity/BrokenHistory.h"

// What stands between a hero and the world of chaos. Each tells the player, and shows him a way where there is one.
bool isBanished();
bool hasTokens(const RobberChoice& choice);
bool hasLevel(int area);  // his own, or that of his team
bool fitsTeam(int area);  // for a team, in which nobody may be too strong either

// The hero's team, before it goes where the choice that was saved leads; without one, the teams that look for him.
void gatherForChaos();
