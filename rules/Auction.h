#pragma once

#include <cstdint>

#include "launch/framework/Fields.h"

// An item that players may put up for auction. All prices are diamonds.
struct AuctionHouseItemConfig {
  int entryId = 0;
  int minPrize = 0;   // the lowest start price; bids rise in parts of it
  int maxPrize = 0;   // who bids this has the item at once; 0: there is no such price
  int charge = 20;    // for the listing
  int charge_n = 20;  // and what the purse must hold for one
  int basePrize = 0;  // what the list shows in place of the lowest price; 0: nothing else
  int othersPay = 0;  // the most that residents of a practice realm bid: for a shop's goods, no more than the shop asks
  FIELDS(entryId, minPrize, maxPrize, charge, charge_n, basePrize, othersPay)

  int step() const { return minPrize * STEP_PERCENT / 100; }
  static constexpr int STEP_PERCENT = 10;
};

// How long an auction may last, and what share of the price the house keeps for it.
struct AuctionTime {
  int32_t hours;
  int percent;
  const char* text;  // the key of what players read
};
inline constexpr AuctionTime AUCTION_TIMES[] = {{2, 2, "AH_CONTENT6"}, {8, 5, "AH_CONTENT7"}, {24, 10, "AH_CONTENT8"}};

// The diamonds that all residents of a practice realm together pay one player in a day. Without that limit he could buy
// stamina, sell what it brings, and so on without end.
inline constexpr int OTHERS_PAY_A_DAY = 150;
// And what one player gets in a day from all other players together: diamonds for what he sells, and things that he
// buys. Friends who play every evening hardly ever come that far.
inline constexpr int PLAYERS_PAY_A_DAY = 1500, PLAYERS_SELL_A_DAY = 20;
inline constexpr int MOST_ASKED = 999'999;  // for the first bid
inline constexpr int MOST_BID_STEPS = 100;  // in one bid
