#pragma once

#include "realm/people/People.h"

namespace realm {

// The many players whom nobody here knows by name: they fill rankings, legions and contests. A number always stands for
// the same one.
inline constexpr int64_t FIRST_STRANGER = 2'000'000, LAST_STRANGER = 2'999'999;
constexpr bool isStranger(int64_t id) { return id >= FIRST_STRANGER && id <= LAST_STRANGER; }
Person stranger(int number);  // of some level between 15 and 60

// How strong people are at that level, but for those of the arena.
constexpr int powerAt(int level) { return level * (130 + 6 * level); }

// From this number on they stand in the arena. Each is as strong as heroes are who get as far as the rank where he
// begins, whoever looks.
inline constexpr int ARENA_STRANGERS = 900'000;
// And from this one on they have come further, up to the highest level: a match for heroes who have grown.
inline constexpr int VETERANS = 950'000, LAST_VETERAN = 999'000;

// The number of anybody among those who have come about as far as that level.
int anyNumberAround(int level, std::mt19937& dice);

}  // namespace realm
