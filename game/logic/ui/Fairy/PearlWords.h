#pragma once

#include <string>

// The words that a pearl can bear, each with the most that it can be worth at that level.
std::string pearlChoices(int pearl, int level);
