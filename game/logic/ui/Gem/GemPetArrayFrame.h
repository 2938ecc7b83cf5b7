#pragma once

#include <vector>

// What the pets wear. These pets come first: a lineup's or its reserves', 0 for an empty place; those of the current
// lineup when there are none.
void showPetGear(const std::vector<int>& pets);
