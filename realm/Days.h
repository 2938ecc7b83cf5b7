#pragma once

#include <cstdint>
#include <ctime>

namespace realm {

// The players' calendar. Days have numbers, and begin at their midnight.
std::tm localTimeAt(int64_t time);
int64_t dayAt(int64_t time);
int64_t midnightOf(int64_t day);          // when it begins
int64_t timeOn(int64_t day, int minute);  // when the clocks show it
int64_t dayBegunAt(int64_t midnight);     // the day of that midnight, wherever the players are by now
int64_t weekOf(int64_t day);              // weeks have numbers, too, and begin on Monday
int64_t mondayOf(int64_t week);

// Notes the `present` day, week or month as the `known` one, and gives whether it is a later one. But if `known` is the
// next one already, it stays: a clock that was ahead has begun it.
bool hasBegun(int64_t& known, int64_t present);

}  // namespace realm
