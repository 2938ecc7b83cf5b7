#include "rules/Prize.h"

#include <algorithm>

std::vector<Prize> prizesOf(const engine::Value& list) {
  std::vector<Prize> prizes;
  for (const engine::Value& entry : list.items()) {
    const auto number = [&entry](size_t at, int otherwise = 0) { return int32_t(entry[at].whole(otherwise)); };
    const bool isNamed = entry[0].isText();
    if (!isNamed || entry[0].text() == "item")
      prizes.push_back({number(isNamed), number(isNamed + 1, 1), number(isNamed + 2)});
    else
      prizes.push_back({entry[0].text() == "rmb" ? DIAMONDS : COINS, number(1)});
  }
  return prizes;
}

std::vector<Prize> summedUp(const std::vector<Prize>& prizes) {
  std::vector<Prize> sums;
  for (const Prize& prize : prizes) {
    const auto same = std::ranges::find_if(
        sums, [&](const Prize& sum) { return sum.entry == prize.entry && sum.quality == prize.quality; });
    same == sums.end() ? sums.push_back(prize) : void(same->count += prize.count);
  }
  return sums;
}
