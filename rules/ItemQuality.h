#pragma once

#include <algorithm>

// White, green, blue, purple and gold are 1 to 5, and red is 6. Gear may have them from 100 on, without purple.
constexpr int colourOf(int quality) {
  constexpr int FROM_100[] = {1, 2, 3, 5, 6};
  return quality < 100 ? std::clamp(quality, 0, 5) : FROM_100[std::min(quality - 100, 4)];
}
