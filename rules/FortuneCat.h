#pragma once

// The fortune cat takes diamonds and gives some back: now less, now far more. The further the day's draws go, the more
// it wants, and the more it may give.

#include <vector>

#include "rules/Luck.h"

inline constexpr auto FORTUNE_CAT = "luckyCat";

struct CatTier {
  int from = 0, to = 0;  // draws of the day, from 1
  int vip = 0, cost = 0;
  int most = 0;  // diamonds that a draw can win
  FIELDS(from, to, vip, cost, most)
};
inline const std::vector<CatTier>& catTiers() { return tableRows<CatTier>("Luck/catTiers.csv"); }
inline int catDraws(const std::vector<CatTier>& tiers = catTiers()) { return tiers.empty() ? 0 : tiers.back().to; }
inline const CatTier* catTier(int draw, const std::vector<CatTier>& tiers = catTiers()) {
  for (const CatTier& tier : tiers)
    if (tier.from <= draw && draw <= tier.to) return &tier;
  return nullptr;
}

// How often a draw wins a share of the most that it can win: `least` to `most` percent.
struct CatShare {
  int least = 0, most = 0, weight = 1;
  FIELDS(least, most, weight)
};
inline const std::vector<CatShare>& catShares() { return tableRows<CatShare>("Luck/catShares.csv"); }
inline int catWin(const CatTier& tier, const CatShare& share, uint32_t lot) {
  return tier.most * (share.least + int(lot % uint32_t(share.most - share.least + 1))) / 100;
}
