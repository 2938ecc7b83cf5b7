#pragma once

// The slot machine. Three reels of heads turn; the same one on all three is worth what the table has for it.

#include <algorithm>
#include <optional>
#include <vector>

#include "rules/Luck.h"

inline constexpr auto SLOT_MACHINE = "slotMachine";
inline constexpr int SLOT_SPINS_A_DAY = 50, SLOT_TEN = 10;

struct SlotPrize {
  int32_t symbol = 0, entry = 0, count = 0, weight = 1;  // the head that stands for it; 0: this is no prize
  FIELDS(symbol, entry, count, weight)
};
inline const std::vector<SlotPrize>& slotPrizes() { return tableRows<SlotPrize>("Luck/slotPrizes.csv"); }
// A prize by its number in the table, from 1. Nothing for a blank.
inline const SlotPrize* slotPrize(int number) {
  const auto& prizes = slotPrizes();
  const bool isThere = number > 0 && number <= int(prizes.size()) && prizes[size_t(number - 1)].symbol;
  return isThere ? &prizes[size_t(number - 1)] : nullptr;
}

// The same of the prizes that the server tells.
inline std::optional<LuckPrize> slotPrize(const std::vector<LuckPrize>& prizes, int number) {
  const LuckPrize prize = entryOr(prizes, number - 1, LuckPrize{});
  return prize.cell ? std::optional(prize) : std::nullopt;
}

// What the day has left of so many spins: the free ones come first.
struct SlotRound {
  int free = 0, paid = 0;
  int spins() const { return free + paid; }
};
inline SlotRound slotRound(int most, int free, int today, int wanted) {
  const int spins = std::clamp(most - today, 0, wanted);
  free = std::clamp(free - today, 0, spins);
  return {free, spins - free};
}
