/*
 * Reads prizes from the several forms that tables use, and adds up or filters lists of them.
 */
#include "rules/Prize.h"

#include <algorithm>

void Prize::read(const engine::Value& list) {
  const std::string& kind = list[0].text();
  // A missing count becomes 1, a missing quality 0.
  const auto number = [&list](size_t at, int otherwise = 0) { return int32_t(list[at].whole(otherwise)); };
  if (kind.empty()) {
    *this = {number(0), number(1, 1), number(2)};
  } else if (kind == "item" || kind == "pet") {
    *this = {number(1), number(2, 1), number(3)};
  } else {  // some tables leave the place of the item empty
    // Only the exact word "fund" means the legion's money; "funds" and any unknown word give
    // coins.
    const int currency = kind == "rmb" ? DIAMONDS : kind == "powder" ? POWDER : kind == "fund" ? LEGION_FUNDS : COINS;
    *this = {currency, number(list[2].isNumber() ? 2 : 1)};
  }
}

// Pieces of different quality stay apart, and the order is that of first appearance.
std::vector<Prize> summedUp(const std::vector<Prize>& prizes) {
  std::vector<Prize> sums;
  for (const Prize& prize : prizes) {
    const auto same = std::ranges::find_if(
        sums, [&](const Prize& sum) { return sum.entry == prize.entry && sum.quality == prize.quality; });
    if (same == sums.end())
      sums.push_back(prize);
    else
      same->count += prize.count;
  }
  return sums;
}

int amountOf(const std::vector<Prize>& prizes, int currency) {
  int amount = 0;
  for (const Prize& prize : prizes)
    if (prize.entry == currency) amount += prize.count;
  return amount;
}

// Legion funds stay in the list.
std::vector<Prize> withoutMoney(std::vector<Prize> prizes) {
  std::erase_if(prizes, [](const Prize& prize) {
    return prize.entry == COINS || prize.entry == DIAMONDS || prize.entry == POWDER;
  });
  return prizes;
}
