#pragma once

// The lucky numbers: seven of thirty, drawn each evening. The last of them is a special one.

#include <algorithm>
#include <vector>

#include "rules/Luck.h"

inline constexpr auto LUCKY_NUMBERS = "luckLottery";
inline constexpr int LOTTERY_NUMBERS = 30, LOTTERY_PICKS = 7, LOTTERY_HOUR = 20;
inline constexpr int FEED_TIERS = 3;  // everybody hears of those who win one of these

using LotteryNumbers = std::vector<int32_t>;

// What is won with so many right ones among the first six, and with the special one or without it.
struct LotteryTier {
  int right = 0, special = 0;
  std::vector<Prize> prizes;
  FIELDS(right, special, prizes)
};
inline const std::vector<LotteryTier>& lotteryTiers() { return tableRows<LotteryTier>("Luck/lotteryTiers.csv"); }

inline bool isLotterySet(LotteryNumbers numbers) {
  std::ranges::sort(numbers);
  return numbers.size() == LOTTERY_PICKS && numbers.front() >= 1 && numbers.back() <= LOTTERY_NUMBERS &&
         std::ranges::adjacent_find(numbers) == numbers.end();
}
// Whether the number that was drawn at that place is right. The special one stands alone.
inline bool isRight(const LotteryNumbers& mine, const LotteryNumbers& drawn, size_t place) {
  if (mine.size() != drawn.size()) return false;
  const int number = drawn[place];
  return place + 1 == drawn.size() ? mine.back() == number
                                   : std::find(mine.begin(), mine.end() - 1, number) != mine.end() - 1;
}
// The tier that a ticket has won: 1 is the best; 0: none.
inline int lotteryTier(const LotteryNumbers& mine, const LotteryNumbers& drawn) {
  int right = 0;
  for (size_t place = 0; place + 1 < drawn.size(); ++place) right += isRight(mine, drawn, place);
  const bool special = isRight(mine, drawn, drawn.size() - 1);
  const auto won = std::ranges::find_if(
      lotteryTiers(), [&](const LotteryTier& tier) { return right >= tier.right && special >= tier.special; });
  return won == lotteryTiers().end() ? 0 : int(won - lotteryTiers().begin()) + 1;
}
