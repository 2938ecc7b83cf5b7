#pragma once

#include "rules/Prize.h"

// What is given once for a rank of the arena or a floor of the tower: to whoever reaches it, or to the first of the
// server.
struct Milestone {
  int index = 0, goal = 0;
  int rmbGold = 0;  // diamonds
  std::vector<Prize> item;
  int coins = 0;
  FIELDS(index, goal, rmbGold, item, coins)
  static constexpr int PLACES[] = {0, 3, 4, 5, 6};

  std::vector<Prize> prizes() const {
    std::vector<Prize> all = item;
    if (coins) all.insert(all.begin(), {COINS, coins});
    if (rmbGold) all.insert(all.begin(), {DIAMONDS, rmbGold});
    return all;
  }
};
