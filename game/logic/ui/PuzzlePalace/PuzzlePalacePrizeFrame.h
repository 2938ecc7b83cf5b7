#pragma once

#include <vector>

#include "rules/Prize.h"

// What the next prize floor of the palace gives.
void showPuzzlePalacePrizeFrame(int floor, std::vector<Prize> prizes);
