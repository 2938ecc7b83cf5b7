#pragma once

#include <vector>

// What the pets wear. These come first, 0 for an empty place; those of the current lineup when there are none. They are
// marked as a lineup, unless it is others that are asked for.
void showPetGear(const std::vector<int>& pets, bool areLineup = true);
