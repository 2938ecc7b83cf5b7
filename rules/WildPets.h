#pragma once

#include "rules/Growth.h"

// The lineup's power that is a match for a wild pet. All of its force stands to the end, while a lineup's falls pet by
// pet: six of the same force together lose.
constexpr int wildPowerOf(int heroLevel, int quality) { return wildForceOf(heroLevel, quality) * 19 / 10; }
