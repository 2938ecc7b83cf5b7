/*
 * Plays a bracket of six, listed best first, in which the smaller id wins: 13 and 14 pass the
 * first round without a match, and 11 meets 12 last.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "rules/Bracket.h"

namespace {

TEST(Bracket, TheBestMeetLastAndFreePlacesLetPass) {
  Bracket bracket;
  bracket.begin({11, 12, 13, 14, 15, 16});
  std::vector<std::pair<int64_t, int64_t>> met;
  while (bracket.matches())
    bracket.play([&](int, int64_t first, int64_t second) {
      met.emplace_back(first, second);
      return std::min(first, second);
    });
  EXPECT_EQ(met, (std::vector<std::pair<int64_t, int64_t>>{{11, 15}, {12, 16}, {11, 13}, {12, 14}, {11, 12}}));
  EXPECT_EQ(bracket.champion(), 11);
}

}  // namespace
