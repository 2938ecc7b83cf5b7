#pragma once

#include <vector>

#include "rules/Prize.h"

// Tells in a line what a game has given to a player who cannot see it: he has left, or a battle has come between.
void tellWon(const Prize& prize);
void tellWon(const std::vector<Prize>& prizes);        // of many draws at once
void tellDiamonds(const char* textKey, int diamonds);  // where the game has a text of its own for them
