#pragma once

#include <vector>

#include "rules/Prize.h"

// Tells of more than a few rewards at once. As lines they would push each other off the screen, so they stay here until
// the player has read them.
void tellManyPrizes(const std::vector<Prize>& prizes);
