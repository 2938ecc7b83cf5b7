/*
 * Turns the build's SIXFOLD_BUILD and SIXFOLD_DATE into constants; the day counts from its
 * midnight in UTC.
 */
#include "launch/Build.h"

#include <chrono>

const char* const BUILD = SIXFOLD_BUILD;

namespace {

constexpr std::chrono::sys_seconds midnightOf(int year, int month, int day) {
  return std::chrono::sys_days(std::chrono::year(year) / month / day);
}

}  // namespace

const int64_t MADE_AT = midnightOf(SIXFOLD_DATE).time_since_epoch().count();
