#pragma once

#include <vector>

#include "engine/draw/Geometry.h"

// Lets the hero's wings do something to the chosen, or to nobody in particular. False, and the player is told, while
// skills have to wait.
bool castFunnalSkill(int skillId, std::vector<int> targetList = {});
bool isOnFunnalBar(engine::Point at);  // a place of the screen
