#pragma once

#include <cstdint>
#include <ctime>

namespace realm {

// The players' calendar. Days have numbers, and begin at their midnight.
std::tm localTimeAt(int64_t time);
int64_t dayAt(int64_t time);
int64_t midnightOf(int64_t day);          // when it begins
int64_t timeOn(int64_t day, int minute);  // when the clocks show it
int64_t dayBegunAt(int64_t midnight);     // which was theirs, though they may have travelled since

// Whether days, weeks or months, which are counted so, have gone on since that one, which is then the present one. The
// next one stays: a clock that was ahead has begun it.
bool hasBegun(int64_t& known, int64_t present);

}  // namespace realm
